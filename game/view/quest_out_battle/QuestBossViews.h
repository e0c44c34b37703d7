/*
 * Declares a stage's boss button, the events it sends and the popup that describes the boss. Set
 * gives the button an enemy and starts loading its picture; a click or a press then hands that
 * same enemy to the screen's handler, which can pass it on as the popup's InitialData. SetData
 * checks that data and leaves the filling in to Initialize.
 */
#pragma once
#include "game/model/quest_battle/QuestEnemyMstModel.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/common/popup/PopupView.h"
#include "game/view/common/text/HyphenationTextComponent.h"

namespace Varek::EventHandler::QuestOutBattle {

// A screen answers both with
//   OnShowPopup(QuestOutBattleDefine::popupNameAsQuestStageBossEnemyPopup,
//               QuestStageBossEnemyConfirmPopup::InitialData{questEnemyMstModel});
class IQuestBossDetailPopupButtonClickEventHandller {
 public:
  virtual void OnClickQuestBossDetailPopupButton(const Model::QuestBattle::QuestEnemyMstModel& questEnemyMstModel) = 0;
};

class IQuestBossDetailPopupButtonPressEventHandller {
 public:
  virtual void OnPressQuestBossDetailPopupButton(const Model::QuestBattle::QuestEnemyMstModel& questEnemyMstModel) = 0;
};

}  // namespace Varek::EventHandler::QuestOutBattle

namespace Varek {
using namespace EventHandler::QuestOutBattle;
}  // namespace Varek

namespace Varek::View::QuestOutBattle {

// The small picture of a stage's boss, of any size.
class QuestBossDetailPopupButton
    : public BaseButton<IQuestBossDetailPopupButtonClickEventHandller, IQuestBossDetailPopupButtonPressEventHandller> {
 public:
  void Set(const Model::QuestBattle::QuestEnemyMstModel& enemy);
  // Set calls this before each new load; it leaves the stored enemy as it is.
  void StopCurrentAssetBundleLoad() { assetBundleLoad.Stop(); }

 protected:
  void ExecuteClick(IQuestBossDetailPopupButtonClickEventHandller& controller) override {
    controller.OnClickQuestBossDetailPopupButton(questEnemyMstModel);
  }
  void ExecutePress(IQuestBossDetailPopupButtonPressEventHandller& controller) override {
    controller.OnPressQuestBossDetailPopupButton(questEnemyMstModel);
  }

 private:
  WIRED(Image, bossImage);

  // What a click or press hands on. Set has to run first for it to name a boss.
  Model::QuestBattle::QuestEnemyMstModel questEnemyMstModel;
  // Kept so that the load can be stopped when the button is given another boss.
  TaskHandle assetBundleLoad;
};

// A boss with what is known of it.
class QuestStageBossEnemyConfirmPopup : public PopupView {
 public:
  struct InitialData {
    Model::QuestBattle::QuestEnemyMstModel questEnemyMstModel;
  };

  // Strings rather than single chars, as a star takes more than one byte in UTF-8.
  static constexpr const char *RankChar = "★", *EmptyRankChar = "☆";
  static constexpr int MaxRankCount = 5;

  // Returns false, with none of the popup's parts changed, if the data is not InitialData or holds
  // no enemy.
  bool SetData(const BaseInitialData& data) override;
  void Initialize(const Model::QuestBattle::QuestEnemyMstModel& enemy);
  // maxRank sets the length of the row, and rank how many of its stars are filled.
  static std::string GetRankString(int rank, int maxRank = MaxRankCount);

 private:
  WIRED(Text, stageBossEnemyNameValueText);
  WIRED(Image, bossImage);
  WIRED(Image, attributeIcon);
  WIRED(Text, stageBossEnemyTypeValueText);
  WIRED(Text, attackValueText);
  WIRED(Text, defenceValueText);
  WIRED(Text, magicAttackValueText);
  WIRED(Text, magicDefenceValueText);
  WIRED(Text, attackSpeedValueText);
  WIRED(Text, attackRangeValueText);
  WIRED(HyphenationTextComponent, bossDescription);
  WIRED(HidePagePopupButton, closeButton);
};

}  // namespace Varek::View::QuestOutBattle

namespace Varek {
using View::QuestOutBattle::QuestBossDetailPopupButton;
using View::QuestOutBattle::QuestStageBossEnemyConfirmPopup;
}  // namespace Varek
