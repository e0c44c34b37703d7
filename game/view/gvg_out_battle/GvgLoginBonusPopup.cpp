/*
 * Shows a month's login bonus as a stamp card. SetData copies the data and builds header, rewards
 * and footer; DoShow then stamps the days, so it needs SetData to have run. Both work from
 * Today(), the zero-based index of the last counted day, which is -1 when there is none. If that
 * day is newly counted, its stamp is played once the popup is up, and a task later swaps the
 * footer to the next reward.
 */
#include "game/view/gvg_out_battle/GvgLoginBonusPopup.h"

#include "common/config/ICommonSeConfig.h"
#include "common/manager/sound/SoundManager.h"
#include "engine/core/scene/SceneManager.h"
#include "framework/common/DefaultContainer.h"
#include "game/data/gvg_out_battle/GvgOutBattleValues.h"
#include "game/global/language/TextKey.h"
#include "game/view/common/Copies.h"
#include "game/view/my_page/popup/RewardName.h"

namespace Varek::View::GvgOutBattle {

using Data::Mst::GvgLoginBonusRewardMstRecord;

PREFAB("Prefab/Varek/CommonPopup/GvgLoginBonusPopup", GvgLoginBonusPopup);

namespace {

constexpr TextKey yearAndMonth{51261}, daysJoined{51194}, noDayYet{51193}, rewardOfDay{51195};
constexpr float secondsOfToday = 2;  // before the next reward takes its place

std::string RewardText(const GvgLoginBonusRewardMstRecord& reward) {
  return MyPage::RewardWithCount(reward.objectType, reward.objectId, reward.num);
}

void ShowReward(StampPartsView& stamp, const GvgLoginBonusRewardMstRecord& reward) {
  stamp.Init(static_cast<ObjectType>(reward.objectType), reward.objectId, reward.num);
  stamp.Instantiate();
}

}  // namespace

// Switches the line on and sets its text without any movement; Slide is a separate call.
void GvgLoginBonusPopup::BonusLine::Appear(const std::string& reward) {
  GetObject().SetActive(true);
  rewardText->SetText(reward);
}

bool GvgLoginBonusPopup::SetData(const BaseInitialData& data) {
  const auto* joined = data.As<GvgLoginBonusPopupJoinedData>();
  if (!joined) return false;
  // A copy of its own, since the callback and the delayed task read it after this call has
  // returned.
  bonus = MakePtr<const GvgLoginBonusPopupJoinedData>(*joined);
  SetHeader();
  SetRewardList();
  SetFooter();
  return true;
}

void GvgLoginBonusPopup::DoShow(SceneObject& container, Callback<> action, float delay) {
  // Runs when the base popup calls back. The action is captured by value because this call may be
  // over by then.
  const auto shown = [this, action] {
    if (action) action();
    // Checked at both ends: Today() is -1 with no day counted, and may lie past the last reward.
    if (Today() >= 0 && Today() < std::ssize(rewardPartsList)) rewardPartsList[Today()]->ScrollIntoView();
    if (!bonus->isShowCurrentReward) return;
    Stamp(Today(), StampPartsView::NowTrigger);
    SoundManager::Instance()->Play(DefaultContainer::Resolve<ICommonSeConfig>()->SeLoginBonus());
    StartTask(ShowNextRewardLater());
  };
  PopupView::DoShow(container, Guarded(this, shown), delay);
  // The bool adds one day when nothing new was counted. With dayCount 5, Today() is 4: days 0 to 4
  // are stamped as already received, but with a new day just 0 to 3, as day 4 gets its NowTrigger
  // in the callback above.
  for (int day = 0; day < Today() + !bonus->isShowCurrentReward; day++) Stamp(day, StampPartsView::AlreadyTrigger);
  const auto& progress = bonus->gvgLoginBonusDataRecord;
  // Records which card and which count were shown last. This happens on showing, without waiting
  // for the popup to be closed.
  StoredValueBase::SetValue(
      Data::GvgOutBattle::GvgLoginBonusPopupLastShowValue{.gvgLoginBonusMstId = progress.gvgLoginBonusMstId,
                                                          .dayCount = progress.dayCount,
                                                          .year = progress.year,
                                                          .month = progress.month});
}

void GvgLoginBonusPopup::SetHeader() {
  const auto& progress = bonus->gvgLoginBonusDataRecord;
  const bool isSpecial = bonus->gvgLoginBonusMstModel->isSpecial;
  defaultHeader->GetObject().SetActive(!isSpecial);
  specialHeader->GetObject().SetActive(isSpecial);
  gvgLoginBonusSubTitleText->SetText(yearAndMonth(progress.year, progress.month) + "　" +
                                     (progress.dayCount == 0 ? noDayYet() : daysJoined(progress.dayCount)));
}

void GvgLoginBonusPopup::SetRewardList() {
  // The earlier copies go first, so a second SetData doesn't append to the old card and shift the
  // days against their index.
  DestroyCopies(rewardPartsList);
  for (const auto& reward : bonus->gvgLoginBonusRewardMstModelItr) {
    rewardPartsList.push_back(AddCopy(gvgRewardPartsPrefab, gvgRewardListRectTrans->Content().Get()));
    ShowReward(*rewardPartsList.back(), *reward);
  }
}

// More days may have been counted than the card has places.
void GvgLoginBonusPopup::Stamp(int day, const char* trigger) {
  if (day >= 0 && day < std::ssize(rewardPartsList)) rewardPartsList[day]->stampAnimators->SetTrigger(trigger);
}

// Hides every line first and then shows one: today's reward, the next one, or the notice that
// there is none.
void GvgLoginBonusPopup::SetFooter() {
  for (const auto& line : {gvgCurrentRewardParts.Get(), gvgNextRewardParts.Get(), gvgNotHaveNextRewardParts.Get()})
    line->GetObject().SetActive(false);
  gvgNextRewardPartsView->GetObject().SetActive(false);
  if (bonus->isShowCurrentReward) {
    const auto& rewards = bonus->gvgLoginBonusRewardMstModelItr;
    // A day past the end of the list still gets its line, with an empty reward. The day shown is
    // Today() + 1, so index 4 reads as day 5.
    const std::string reward = Today() >= 0 && Today() < std::ssize(rewards) ? RewardText(*rewards[Today()]) : "";
    gvgCurrentRewardParts->Appear(rewardOfDay(Today() + 1, reward));
  } else if (const auto next = NextReward()) {
    ShowNextReward(next);
  } else {
    gvgNotHaveNextRewardParts->GetObject().SetActive(true);
  }
}

// Searches by id and gives an empty reward when no entry matches, which callers test before use.
GvgLoginBonusPopup::Reward GvgLoginBonusPopup::NextReward() const {
  for (const auto& reward : bonus->gvgLoginBonusRewardMstModelItr)
    if (reward->gvgLoginBonusRewardMstId == bonus->nextGvgLoginBonusRewardMstId) return reward;
  return {};
}

void GvgLoginBonusPopup::ShowNextReward(const Reward& reward) {
  gvgNextRewardParts->Appear(RewardText(*reward));
  gvgNextRewardPartsView->GetObject().SetActive(true);
  ShowReward(*gvgNextRewardPartsView, *reward);
}

Routine GvgLoginBonusPopup::ShowNextRewardLater() {
  const auto next = NextReward();
  // Without a next reward the footer keeps today's line and today's stamp stays on NowTrigger.
  if (!next) co_return;
  co_await Seconds(secondsOfToday);
  // After the two seconds the old line slides out. The next line must be switched on and filled
  // before its own slide is triggered. Today's stamp then changes to the state of the earlier
  // days.
  gvgCurrentRewardParts->Slide(false);
  ShowNextReward(next);
  gvgNextRewardParts->Slide(true);
  Stamp(Today(), StampPartsView::AlreadyTrigger);
}

}  // namespace Varek::View::GvgOutBattle
