/*
 * Declares the parts of the result screen: the buttons, the pages, and the view that owns their
 * order. Most buttons only name the handler method that a click calls, while the one for the next
 * stage carries an id along. The pages share opening and fading, and expose their contents so that
 * the view can fill and start them. A controller calls InitializeView first, then
 * SetupStatusAndEffect, and then asks for a page by its type.
 */
#pragma once
#include "game/event_handler/quest_battle/QuestBattleEvents.h"
#include "game/event_handler/quest_out_battle/QuestResultEvents.h"
#include "game/view/quest_out_battle/SkipTicketConfirmPopupView.h"
#include "game/view/quest_out_battle/party/QuestUnitUserList.h"
#include "game/view/quest_out_battle/stage/QuestStageRewardParts.h"
#include "game/view/quest_result/QuestResultLists.h"
#include "game/view/quest_result/QuestResultScenery.h"
#include "game/view/quest_result/QuestResultStatus.h"

namespace Varek::View::QuestResult {

using EventHandler::QuestBattle::IQuestBattleAutoLapEventHandler;

class QuestResultOkButton : public ClickButton<&IQuestResultOkButtonEventHandller::OnClickOkButton> {};
class QuestResultRestartButton : public ClickButton<&IQuestResultRestartButtonEventHandller::OnClickRestartButton> {};
class QuestResultMissionPopupButton
    : public ClickButton<&IQuestResultMissionPopupButtonEventHandller::OnClickMissionPopupButton> {};
class QuestResultAutoLapMask : public ClickButton<&IQuestBattleAutoLapEventHandler::OnClickAutoLapOffView> {};

// Derives from BaseButton and not from ClickButton, because its handler needs the stage id as an
// argument.
class QuestResultNextStageButton : public BaseButton<IQuestResultRestartButtonEventHandller> {
 public:
  // Has to be called before the button can be tapped; until then the id is 0, which the view takes
  // as no next stage.
  void SetMstId(int mstId) { stageMstId = mstId; }

 private:
  void Execute(IQuestResultRestartButtonEventHandller& controller) override {
    controller.OnClickNextStageButton(stageMstId);
  }

  int stageMstId{};
};

// Opening and fading are flags of a KeptAnimator, so a page that was switched off in between comes
// back in its finished pose.
class QuestResultPage : public Component {
 public:
  void Open();
  // Sets the flag only. The object stays on, and the caller has to switch it off when the fade is
  // over.
  void FadeOut() { motion->SetBool("TransitionOut", true); }

 private:
  WIRED_SELF(KeptAnimator, motion);
};

// The first page, whose three parts run one after the other: the bar, the missions, the drops.
class QuestResultRewardPage : public QuestResultPage {
 public:
  // The drops take the place of missions that there are none of.
  void LeaveOutMissions();

  WIRED(QuestResultStatus, questResultStatus);
  WIRED(QuestResultMissionList, questResultMissionList);
  WIRED(QuestResultDropRewardList, questResultDropRewardList);
};

class QuestResultStampPage : public QuestResultPage {
 public:
  WIRED(QuestStageRewardParts, questStageRewardParts);
};

class QuestResultPartyPage : public QuestResultPage {
 public:
  WIRED(QuestUnitUserList, questUnitUserList);
};

// All that a result shows. Its first page runs by itself: first reward, experience, missions, drops. The buttons wake
// when the boxes open.
class QuestResultView : public Component {
 public:
  // The mission popup button excludes the next, restart and skip buttons. showSkipRestartButton
  // decides whether the skip button is there at all, enableSkipRestartButton only whether it loses
  // its grey.
  void InitializeView(Ptr<QuestResultModel> result, bool isShowMissionPopupButton, bool showSkipRestartButton,
                      bool enableSkipRestartButton);
  // Reads the result kept by InitializeView and must run before the first page is shown, since the
  // bar's start uses what is handed over here.
  void SetupStatusAndEffect();
  // The masters are for a card as first reward.
  void ShowResultRewardByQuestResultViewType(QuestResultViewType type, const std::vector<CardMstModel>& cards = {});
  void SetQuestResultStartTransitionAnimation() { questResultAvatorView->SetOpenAvatorTransitionInView(); }
  // Begins the avatar's delayed shrinking; a transition in called before it is over cancels it.
  void SetQuestResultDetailTransitionAnimation() { questResultAvatorView->SetOpenAvatorTransitionOutView(); }
  void UpdateRelationship(const QuestFriendModel& member);
  void SwitchActiveAutoLapMask(bool isActive) { autoLapMask->GetObject().SetActive(isActive); }

  void SetOpenClearBounsCoinEffectView(const std::string& name, const SpritePtr& sprite);
  // Also called by the view itself when a first reward has no popup, so it must not rely on one
  // having been open.
  void OnCloseClearBounsEffectView();
  void SetStartOpenQuestResultMissionListAnimation();
  void SetStartOpenDropRewardPartsListAnimation();

 private:
  void ShowNextOrRestartOrMissionButton(bool isShowMissionPopupButton, bool showSkipRestartButton);
  // Governs the next and restart buttons. The skip button does not ask it.
  bool IsShowAdditionalButton() const;
  void SetOkActive(bool isActive);
  // True means that a popup is open and will go on by its callback; on false the caller has to go
  // on itself.
  bool OpenFirstClearPopup(const std::vector<CardMstModel>& cards);
  void OpenClearBonus(QuestResultEffectView& popup, SoundPlayData (Sounds::*cue)() const);
  void SetQuestResultView();
  void ShowStamps();
  Routine OfferWaysOn();

  WIRED(QuestResultAvatorView, questResultAvatorView);
  WIRED(QuestResultHeading, questResultHeading);
  WIRED(QuestResultRewardPage, questResultReward001);
  WIRED(QuestResultStampPage, questResultReward002);
  WIRED(QuestResultPartyPage, questResultReward003);
  WIRED(SkipTicketConfirmPopupButton, skipRestartButton);
  WIRED(QuestResultRestartButton, restartButton);
  WIRED(QuestResultNextStageButton, nextQuestButton);
  WIRED(QuestResultMissionPopupButton, missionPopupButton);
  WIRED(QuestResultOkButton, okButton);
  // Stands in the place of OK while that is hidden. SetOkActive switches both, so exactly one of
  // them shows; do not switch either alone.
  WIRED(Text, offButton);
  WIRED(QuestResultEffectView, effectQuestResultItemClearBouns);
  WIRED(QuestResultJobClearBounsEffectView, effectQuestResultJobClearBouns);
  WIRED(QuestResultRankUpEffectView, effectQuestResultRankUpEffectView);
  WIRED(QuestResultEffectView, effectQuestResultItemMissionComplete);
  WIRED(QuestResultAutoLapMask, autoLapMask);
  WIRED_SELF(Timeline, timeline);
  // Seconds between the opening of the stamp page and the start of its animation, when OK returns
  // too.
  AUTHORED(float, WaitSetQuestStageRewardListAnimationTime, 0.5f);

  // Null until InitializeView. The status, mission and stamp parts are handed the same pointer.
  Ptr<QuestResultModel> questResultModel;
  // Kept because it is needed only much later, when OfferWaysOn has finished waiting.
  bool skipRestartButtonEnable{};
};

}  // namespace Varek::View::QuestResult

namespace Varek {
using View::QuestResult::QuestResultBackground;
using View::QuestResult::QuestResultView;
}  // namespace Varek
