/*
 * Finds the story pages for a requested index and number and sends along the localized texts whose
 * keys belong to them.
 */
#include "game/net/scenario/ScenarioApi.h"
#include "standin/server/Handler.h"

namespace Standin {

using namespace Varek;
using namespace Varek::Data::Mst;

// A poem's text has its page's key; the lines of a story have their numbers behind it.
static bool IsTextOf(const VarekQuestStoryMstRecord& page, std::string_view key) {
  // Only the part before a colon is compared, and a key without one is compared whole. For page 12
  // the endings "12" and "12:3" match, but "123" doesn't, as it would with a mere prefix test.
  return key.substr(0, key.find(':')) == "MST/VarekQuestStoryMst/storyText/" + std::to_string(page.questStoryMstId);
}

static const Handler pages(ScenarioApi::GetQuestStoryMstList.url,
                           [](const Net::Http::Scenario::GetScenarioStoryMstReq& request, Player& player) {
                             GetScenarioStoryMstRes answer;
                             for (const auto& page : player.world.Master().All<VarekQuestStoryMstRecord>()) {
                               // The index must match exactly, while a storyNo of 0 asks for all
                               // the stories under it.
                               if (page.storyIndex != request.storyIndex ||
                                   (request.storyNo != 0 && page.storyNo != request.storyNo))
                                 continue;
                               answer.varekQuestStoryMstList.push_back(page);
                               for (const auto& text : player.world.Master().All<LocalizeServerMasterDataMstRecord>())
                                 if (IsTextOf(page, text.Key)) answer.localizeServerMasterDataMstList.push_back(text);
                             }
                             return answer;
                           });

}  // namespace Standin
