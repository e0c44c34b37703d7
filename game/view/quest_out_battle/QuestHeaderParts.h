#pragma once
#include "game/model/item/BoostItemContainerModel.h"
#include "game/view/quest_out_battle/QuestBoostViews.h"
#include "game/view/quest_out_battle/StaminaGauge.h"
#include "game/view/quest_result/ExpGauge.h"

namespace Varek::View::QuestOutBattle {

class UserRank : public Component {
 public:
  void SetUserRankValueView(int userRankValueNum);

 private:
  WIRED(Text, userRankValueText);
};

// The strip along the top of a quest screen, 96 high: rank, experience, stamina and boosts. The screen's base fills it.
class QuestHeaderParts : public Component {
 public:
  void SetUserInfo(const Model::User::UserModel& userModel, int overrideUserRank = 0);
  void SetBoostItem(const BoostItemContainerModel& boosts);
  void ShowUseItemButton() { ShowOnly(*useItemButton); }
  void SetBoostItemButtonGrayout(bool flag);

 private:
  void ShowOnly(const Component& entry);

  WIRED(UserRank, userRank);
  WIRED(ExpGauge, expGauge);
  WIRED(StaminaGauge, staminaGauge);
  WIRED(QuestBoostButton, useItemButton);
  WIRED(QuestBoostxNButtonView, questBoostx2Button);
  WIRED(QuestBoostxNButtonView, questBoostx3Button);
};

}  // namespace Varek::View::QuestOutBattle

namespace Varek {
using View::QuestOutBattle::QuestHeaderParts;
}  // namespace Varek
