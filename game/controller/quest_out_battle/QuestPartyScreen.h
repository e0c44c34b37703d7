#pragma once
#include "game/controller/quest_out_battle/BaseQuestOutBattleController.h"
#include "game/view/quest_out_battle/QuestBossViews.h"

namespace Varek::Controller::QuestOutBattle {

// What the screens around a battle have in common: those of its party, its stand-by and its result. Each moves in by
// itself once it has loaded.
class QuestPartyScreen : public BaseQuestOutBattleController,
                         public IQuestBossDetailPopupButtonClickEventHandller,
                         public IQuestBossDetailPopupButtonPressEventHandller {
 public:
  using Extension = QuestOutBattleControllerExtension;
  using Api = QuestOutBattleControllerApiExtension;

  bool IsAutoTransition() const override { return false; }
  void OnClickQuestBossDetailPopupButton(const Model::QuestBattle::QuestEnemyMstModel& enemy) override;
  void OnPressQuestBossDetailPopupButton(const Model::QuestBattle::QuestEnemyMstModel& enemy) override {
    OnClickQuestBossDetailPopupButton(enemy);
  }

 protected:
  // Of the selected arc, when it is no later than that one.
  void UseBackgroundOfArcUpTo(QuestMapGroupType last);
  void Tell(const std::string& text);
  void Ask(const std::string& text, Callback<> onYes);
  // True when its own screen opens over this one, and not a popup.
  bool ShowCard(int cardMstId, int cardDataId, bool isLimitStory);
  static bool HoldsSkipTicket();
  void ShowSkipTickets(Ptr<UserModel> user, int stamina, QuestStageStatueType status, const QuestStageMstModel& stage,
                       bool isJoinBattle);
};

}  // namespace Varek::Controller::QuestOutBattle
