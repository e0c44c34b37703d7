/*
 * Fills the quest menu from a record of what awaits the player: marks, locks, the campaign line
 * and the raid entry.
 */
#include "game/view/quest_out_battle/QuestMenuView.h"

#include "game/global/ContentsBlocker.h"
#include "game/model/tutorial/MiniTutorialModel.h"

namespace Varek::View::QuestOutBattle {
namespace {

// With a status other than these two, such as 2, both raid buttons are hidden.
enum GveStatusType { gveClose = 1, gveOpen = 3 };

}  // namespace

void QuestMenuRaidEventButton::SetQuestMenuRaidEventButtonView(int gveStatus) {
  GetObject().SetActive(ContentsBlocker::Instance().IsContentAvailable("Raid"));
  raidButtonClose->GetObject().SetActive(gveStatus == gveClose);
  raidButtonOpen->GetObject().SetActive(gveStatus == gveOpen);
}

void QuestMenuView::SetQuestMenuView(const QuestAttentionDataRecord& attention) {
  questMenuEventButton->SetQuestMenuEventButtonView(attention.isEventGuerrillaQuest);
  questMenuUnitSetButton->SetQuestMenuUnitSetButtonView(attention.isUnitQuest);
  const auto progress = UserMiniTutorialDataModelRepository::GetMiniTutorialModel();
  // The mini tutorial's progress, not the attention record, decides between the opened and the
  // closed look.
  if (progress.CanEnterQuestEvent())
    questMenuEventButton->animator->SetBool("isOpened", true);
  else
    ExecuteQuestEventButtonCloseAnimation();
  if (progress.CanEnterQuestUnit())
    questMenuUnitSetButton->animator->SetBool("isOpened", true);
  else
    ExecuteQuestUnitButtonCloseAnimation();
  SetQuestCampaignView(attention.campaignText);
}

void QuestMenuView::SetQuestCampaignView(const std::string& text) {
  questCampaignText->SetText(text);
  // The background goes with the text, so that no bare strip is left without a campaign.
  questCampaignTextBackground->GetObject().SetActive(!text.empty());
}

}  // namespace Varek::View::QuestOutBattle
