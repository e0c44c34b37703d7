/*
 * Fills one entry of the event list and sends its taps on. An entry is set up in one of two ways:
 * Initialize for an event with a schedule, or InitializeLockQuestView for one that a key opens,
 * which SetOpenLockQuest later updates. Both ways share ShowBanner and ShowRemainTime, and both
 * leave the area id in the select button, which reports it to the controller.
 */
#include "game/view/quest_event_map/QuestEventParts.h"

#include "game/asset_bundle/banner/BannerAssetLoader.h"
#include "game/model/user/UserModel.h"

namespace Varek::View::QuestEventMap {

namespace {

std::string AnnounceUrl(int announceMstId) {
  const auto user = UserModelRepository::GetOwn();
  // The user id is 0 while there is no own user model.
  return fmt::format("/web/announce/body?userId={}&announceMstId={}&isHideBackButton=1", user ? user->userId : 0,
                     announceMstId);
}

}  // namespace

void QuestEventSelectButton::SetData(int areaMstId, std::optional<EventTemporaryStoredData> data) {
  questAreaMstId = areaMstId;
  questEventTemporaryStoredData = std::move(data);
}

void QuestEventSelectButton::Execute(IQuestEventTopEventHandller& controller) {
  // Initialize stores data here; InitializeLockQuestView does not, so its entries report the area
  // alone.
  if (questEventTemporaryStoredData)
    controller.OnClickQuestEventSelectButton(questAreaMstId, *questEventTemporaryStoredData);
  else
    controller.OnClickQuestEventSelectButton(questAreaMstId);
}

void QuestEventParts::Initialize(const QuestEventAreaModel& event) {
  const auto& schedule = event.questScheduleMstModel;
  // Without a schedule the text is empty, which hides the time label, and the banner names and
  // announcement id come from OrBlank.
  const std::string remainTime = schedule ? schedule.RemainTimeText() : "",
                    url = AnnounceUrl(schedule.OrBlank().announceMstId);
  ShowBanner(BannerAssetLoader::LoadQuestEventBannerSprite(schedule.OrBlank().assetBundleName,
                                                           schedule.OrBlank().resourceName));
  ShowRemainTime(remainTime);
  questEventSelectButton->SetData(
      event.questEventAreaDataModel.questAreaMstId,
      EventTemporaryStoredData{{schedule.OrBlank().assetBundleName, schedule.OrBlank().resourceName}, remainTime, url});
  questEventDetailButton->SetWebViewUrl(url);
  questEventSelectButton->SetInteractable(true);
  questEventLockQuestButton->GetObject().SetActive(false);
}

void QuestEventParts::InitializeLockQuestView(const QuestEventLockQuestAreaModel& event) {
  const auto& area = event.questEventLockQuestAreaDataModel;
  // Set for this kind of entry only; Initialize leaves it untouched.
  selectedAreaMstId = area.questAreaMstId;
  ShowBanner(BannerAssetLoader::LoadQuestEventLockQuestBannerSprite(area));
  ShowRemainTime(area.RemainTimeText());
  questEventSelectButton->SetData(area.questAreaMstId);
  questEventDetailButton->SetWebViewUrl(AnnounceUrl(area.announceMstId));
  questEventSelectButton->SetInteractable(area.isOpen);
  questEventLockQuestButton->SetData(this);
  // The opposite of the select button: depending on isOpen, exactly one of the two can be tapped.
  questEventLockQuestButton->SetInteractable(!area.isOpen);
  questEventLockQuestButton->GetObject().SetActive(!area.isOpen);
}

// The animation takes the lock away.
void QuestEventParts::SetOpenLockQuest(const QuestEventLockQuestAreaDataModel& area) {
  ShowRemainTime(area.RemainTimeText());
  questEventSelectButton->SetInteractable(area.isOpen);
  // Once the area is open this stops the taps only; the object stays active because the animation
  // still has to show the lock.
  questEventLockQuestButton->SetInteractable(!area.isOpen);
  questEventLockQuestEffectAnimator->SetBool("IsLockQuestButtonOpen", true);
}

void QuestEventParts::ShowBanner(RoutineOf<SpritePtr> load) {
  bannerLoad.Start(this, std::move(load), questEventBannerImage);
}

void QuestEventParts::ShowRemainTime(const std::string& text) {
  questEventCountTime->SetText(text);
  questEventCountTime->GetObject().SetActive(!text.empty());
}

}  // namespace Varek::View::QuestEventMap
