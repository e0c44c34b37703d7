/*
 * Lists the chat stamps that a player holds and saves the order in which they are laid out. Both
 * work on the player's own records, and save accepts only stamps that are held and haven't run
 * out.
 */
#include "game/config/chat/ChatStampSettingConfig.h"
#include "game/net/chat_stamp_setting/ChatStampSettingApi.h"
#include "standin/server/Handler.h"

namespace Standin {

using namespace Varek;
using namespace Varek::Net::Http::ChatStampSetting;

namespace {

// Who is to be banned gets a kind in player.One<BanData>().
const Handler list(ChatStampSettingApi::GetChatStampDataListUrl, [](const BriscEmptyReq&, Player& player) {
  GetChatStampDataListRes answer{player.All<ChatStampDataListRecord>(), player.All<SequenceChatStampDataRecord>()};
  // Written into the answer's copies, so the stored records needn't carry an owner.
  for (auto& held : answer.chatStampDataList) held.userId = player.account.userId;
  if (player.One<BanData>().banType != 0) answer.banData = player.One<BanData>();
  return answer;
});

// A stamp that runs out at this very moment no longer counts.
bool Holds(Player& player, int chatStampMstId) {
  return std::ranges::any_of(player.All<ChatStampDataListRecord>(), [&](const auto& held) {
    return held.chatStampMstId == chatStampMstId && held.validTime > player.world.Now();
  });
}

const Handler save(ChatStampSettingApi::SequenceChatStampDataUrl,
                   [](const SequenceChatStampDataReq& request, Player& player) {
                     if (std::ssize(request.chatStampMstIds) > ChatStampSettingConfig::StampListLimitedNum)
                       return CommonRes{.message = "These are too many stamps."};
                     // Gathered apart and moved in at the end, so a refused stamp leaves the old
                     // order as it was.
                     std::vector<SequenceChatStampDataRecord> places;
                     for (const int id : request.chatStampMstIds) {
                       if (id != 0 && !Holds(player, id)) return CommonRes{.message = "You don't have this stamp."};
                       // Places count from 1, and an id of 0 keeps one empty: 5, 0, 7 become
                       // places 1, 2 and 3.
                       places.push_back({.sequence = static_cast<int>(places.size()) + 1, .chatStampMstId = id});
                     }
                     player.All<SequenceChatStampDataRecord>() = std::move(places);
                     return CommonRes{.success = true};
                   });

}  // namespace

}  // namespace Standin
