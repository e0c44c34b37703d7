/*
 * Declares the list from which a guild picks a boss stage, and the popup that asks before the
 * summon. A row's confirm button sends its handler the stage number, the stage's summon data and
 * the guild's item count, while the popup's OK button sends the stage number alone. SetData stores
 * these values in the buttons and Execute passes them on at a tap, so a button has to be filled
 * before it is used.
 */
#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/event_handler/gve_out_battle/GveOutBattleInitialData.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/gve_out_battle/GveButtons.h"
#include "game/view/gve_out_battle/summon/GveSummonStatusView.h"

// The choice of the boss to summon.
namespace Varek::View::GveOutBattle {

class SummonConfirmPopupButton : public BaseButton<IGveLevelSelectionEventHandler> {
 public:
  void SetData(int number, const SummonStageInfo& stage, int itemNum) {
    stageNo = number;
    // The button keeps its own copy of the record, so a tap reports what was given here even if
    // the caller's record has changed since.
    summonStageInfo = stage;
    guildItemNum = itemNum;
  }

 private:
  void Execute(IGveLevelSelectionEventHandler& controller) override {
    controller.OnSummonConfirmPopupButtonClicked(stageNo, summonStageInfo, guildItemNum);
  }

  int stageNo{}, guildItemNum{};
  SummonStageInfo summonStageInfo;
};

class SummonOkButton : public BaseButton<IGveLevelSelectionEventHandler> {
 public:
  void SetData(int value) { stageNo = value; }

 private:
  void Execute(IGveLevelSelectionEventHandler& controller) override {
    // Stage numbers count from 1 here. With 0, the value before SetData, a tap does nothing, so no
    // summon is asked for without a stage.
    if (stageNo > 0) controller.OnSummonOkButtonClicked(stageNo);
  }

  int stageNo{};
};

class GveLevelSelectionList : public Component {
 public:
  void SetLevelSelectionList(int stageNo, const SummonStageInfo& summonStageInfo, int guildItemNum);

 private:
  WIRED(QuestBossDetailPopupButton, questBossDetailPopupButton);
  WIRED(Text, stageName);
  WIRED(Text, level);
  WIRED(Text, requiredItemNum);
  WIRED(Text, battleScore);
  WIRED(SummonConfirmPopupButton, summonConfirmPopupButton);
  WIRED(Text, blockPanel);  // how much the guild lacks; it lets no tap through
};

// The score texts are private to the base class, so this view can fill them only through the
// inherited SetStatus.
class GveLevelSelectionView : public GveSummonStatusView {
 public:
  void SetUi(const GetSummonTopRes& summonTop);

 private:
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(SummonHistoryButton, summonHistoryButton);
  WIRED(GveRewardButton, gveRewardButton);
  WIRED(ScrollView, parent);
  WIRED_TEMPLATE(GveLevelSelectionList, levelSelectionListPrefab);
};

// Asks before the guild's materials are gone. "GveSummonConfirmPopup"
class GveSummonConfirmPopup : public PopupView {
 public:
  using InitData = GveSummonConfirmInitData;

  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, question);
  WIRED(Image, itemImage);
  WIRED(Text, itemName);
  WIRED(Text, itemDescription);
  WIRED(Text, guildItemNum);
  WIRED(Text, guildItemNumAfter);
  WIRED(Text, warningWord);
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(SummonOkButton, summonOkButton);
  PictureLoad iconLoad;
};

}  // namespace Varek::View::GveOutBattle

namespace Varek {
using View::GveOutBattle::GveLevelSelectionView;
}
