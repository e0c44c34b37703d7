/*
 * Fills the header strip with the user's rank, experience and stamina, and picks its boost entry.
 * One of three entries shows at a time: the plain button, the double boost or the triple one.
 */
#include "game/view/quest_out_battle/QuestHeaderParts.h"

#include "game/global/ToStringExtand.h"
#include "game/model/user/UserModel.h"

namespace Varek::View::QuestOutBattle {

void UserRank::SetUserRankValueView(int userRankValueNum) {
  // A negative rank is logged and the text before it stays.
  if (userRankValueNum < 0) return Log::Error("値が存在しない");
  userRankValueText->SetText(ToStringExtand::ToStringWithComma(userRankValueNum));
}

void QuestHeaderParts::SetUserInfo(const UserModel& userModel, int overrideUserRank) {
  // 0 stands for no override, so the user's own level is shown then.
  userRank->SetUserRankValueView(overrideUserRank != 0 ? overrideUserRank : userModel.level);
  expGauge->SetExpPercentGaugeBar(userModel.exp, userModel.LevelupExp());
  staminaGauge->SetStaminaPercentGaugeBar();
}

void QuestHeaderParts::SetBoostItem(const BoostItemContainerModel& boosts) {
  // The double boost is asked for first and wins if both kinds are running.
  if (boosts.ExistsBoostedx2Item()) {
    ShowOnly(*questBoostx2Button);
    questBoostx2Button->SetView(boosts.GetBoostedExpBoostItemModel(), boosts.GetBoostedGoldBoostItemModel(),
                                boosts.GetBoostedDropBoostItemModel());
  } else if (boosts.ExistsBoostedx3Item()) {
    // One item covers experience, gold and drops here, so the three timers share its remaining
    // time.
    const auto combined = boosts.GetBoostedExpGoldDropBoostItemModel();
    ShowOnly(*questBoostx3Button);
    questBoostx3Button->SetView(combined, combined, combined);
  } else {
    ShowUseItemButton();
  }
}

void QuestHeaderParts::SetBoostItemButtonGrayout(bool flag) {
  // The whole strip is searched because the boost views have buttons of their own beside the plain
  // one.
  for (const auto& button : GetObject().GetComponentsInChildren<QuestBoostButton>(true)) button->SetGrayout(flag);
}

void QuestHeaderParts::ShowOnly(const Component& entry) {
  // Entries are compared by address, so the argument has to be one of these three parts; anything
  // else would hide them all.
  for (const Component* each :
       std::initializer_list<const Component*>{useItemButton.Get(), questBoostx2Button.Get(), questBoostx3Button.Get()})
    each->GetObject().SetActive(each == &entry);
}

}  // namespace Varek::View::QuestOutBattle
