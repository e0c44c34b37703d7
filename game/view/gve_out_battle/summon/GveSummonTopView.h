/*
 * Declares the screen of a guild's summoning places, the buttons on it and the popup of
 * participants. Data goes down from the view's SetUi through SetSummonList to SummonedParts and
 * into the buttons. A click goes the other way: a button's Execute passes what it holds to
 * IGveSummonTopEventHandler. So SetData has to run on a button before its click means anything.
 */
#pragma once
#include "game/event_handler/gve_out_battle/GveOutBattleInitialData.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/gve_out_battle/GveButtons.h"
#include "game/view/gve_out_battle/summon/GveSummonStatusView.h"
#include "game/view/gve_out_battle/summon/SummonJoinMemberList.h"

// The guild's places for bosses.
namespace Varek::View::GveOutBattle {

// Holds the number of its place and sends it on a click; until SetData it would send 0, which is
// no place's number.
class SummonButton : public BaseButton<IGveSummonTopEventHandler> {
 public:
  void SetData(int value) { openNo = value; }

 private:
  void Execute(IGveSummonTopEventHandler& controller) override { controller.OnSummonButtonClicked(openNo); }

  int openNo{};  // from 1
};

class JoinSummonBattleButton : public BaseButton<IGveSummonTopEventHandler> {
 public:
  // Keeps a copy, so a click sends the stage as it was at the last SetData.
  void SetData(const StageInfo& value) { stageInfo = value; }

 private:
  void Execute(IGveSummonTopEventHandler& controller) override {
    controller.OnJoinSummonBattleButtonClicked(stageInfo);
  }

  StageInfo stageInfo;
};

class GveSummonTopUpdateButton : public ClickButton<&IGveSummonTopEventHandler::OnUpdateButtonClicked> {};

// One place: free, closed, or with a boss.
class GveSummonList : public Component {
 public:
  void SetSummonList(const StageInfo& stageInfo, int openNo);

 private:
  class SummonedParts : public Component {
   public:
    // SetSummonList calls this only for a place that has a summon.
    void SetUi(const StageInfo& stageInfo);

   private:
    WIRED(QuestBossDetailPopupButton, questBossDetailPopupButton);
    WIRED(Text, stageName);
    WIRED(Text, level);
    WIRED(Text, elapsedTime);
    WIRED(Text, joinUserNum);
    WIRED(Text, summonerName);
    WIRED(Text, supporterNum);
    WIRED(SummonJoinMemberButton, summonJoinMemberButton);
    WIRED(JoinSummonBattleButton, joinSummonBattleButton);
  };

  WIRED(SummonButton, summonButton);
  WIRED(SceneObject, blockObj);  // nobody can be summoned now
  WIRED(SummonedParts, summonedParts);
};

class GveSummonTopView : public GveSummonStatusView {
 public:
  void SetUi(const GetSummonTopRes& summonTop);

 private:
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(GveSummonTopUpdateButton, updateButton);
  WIRED(SummonHistoryButton, summonHistoryButton);
  WIRED(GveRewardButton, gveRewardButton);
  // SetUi fills at most these three, in the order of the records.
  WIRED_LIST(GveSummonList, summonList, 3);
};

// Who fights a boss. "GveSummonJoinMemberPopup"
class GveSummonJoinMemberPopup : public PopupView {
 public:
  using InitData = GveSummonJoinMemberInitData;

  // False if data is not of the type InitData; nothing on the popup is changed then.
  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, joinMemberNum);
  WIRED(SceneObject, warningObj);  // it is full
  WIRED(SceneObject, noMemberObj);
  // Shows the rows; it receives the users with empty places already taken out.
  WIRED(SummonJoinMembers, parent);
  WIRED(HidePagePopupButton, closeButton);
};

}  // namespace Varek::View::GveOutBattle

namespace Varek {
using View::GveOutBattle::GveSummonTopView;
}
