#pragma once
#include "engine/core/scene/WiredOptional.h"
#include "engine/motion/Animator.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/event_handler/quest_battle/QuestBattleEvents.h"
#include "game/view/common/battle/BattleControls.h"

// The switches and gauges around the hand of a quest battle.
namespace Varek::View::QuestBattle {

using Common::IArtListTabs;
using EventHandler::Battle::IBattleEventHandler;
using EventHandler::QuestBattle::IQuestBattleAutoLapEventHandler;
using EventHandler::QuestBattle::IQuestBattleUiEventHandler;
using EventHandler::QuestBattle::IQuestTutorialEventHandler;

// Switches between the hand and the list of arts.
class QuestBattleTapControllButtonView : public BaseButton<IQuestBattleUiEventHandler> {
 public:
  Ref<IArtListTabs> artListView;
  Ref<Animator> artListWindow;  // its flag "Art" is set while the arts are shown

  // True changes nothing; false refreshes the hand first.
  void toggle(std::optional<bool> toggleSwitch = std::nullopt);
  bool IsArtListWindowOpened() const { return artListWindow && artListWindow->GetBool("Art"); }
  // A chained tab can't be pressed, and stays so when the chain falls at the stage's clear.
  void SetChainImage(bool enable, bool isStageClear);
  bool IsChained() const { return ObjChainImage && ObjChainImage->GetObject().IsActiveSelf(); }
  void ShowAsBits();  // in the coarse looks of some stages

 private:
  WIRED(Image, icon);
  WIRED(Text, caption);
  WIRED_OPTIONAL(Image, ObjChainImage);
  AUTHORED(bool, isSkill, false);  // true: it opens the list of arts
  AUTHORED(std::string, closeSkillImageBit);

  void Execute(IQuestBattleUiEventHandler&) override;
  void Select(bool isArt) const;
};

class QuestTutorialTapControllButtonView : public BaseButton<IQuestTutorialEventHandler> {
  WIRED(Image, icon);
  WIRED(Text, caption);
  AUTHORED(bool, isSkill, false);

  void Execute(IQuestTutorialEventHandler& controller) override { controller.OnTapControllButton(isSkill); }
};

// Asks at most once a second.
class QuestBattleAiModeChangeButtonView : public Common::BattleAutoButton {
  AUTHORED(float, coolTime, 1);
  bool buttonEnable = true;

  void OnStart() override;
  void Execute(IBattleEventHandler& controller) override;
};

class QuestAutoLapOffView : public ClickButton<&IQuestBattleAutoLapEventHandler::OnClickAutoLapOffView> {};

// Covers the hand for as long as anything keeps the player from attacking, and says what that is.
class QuestBattleAiModeMaskView : public Component {
 public:
  enum class Reason { None, Ai, AutoLap, Waiting };  // the later one is told

  void SetFlag(Reason reason, bool flag);
  bool HasFlag(Reason reason) const { return reasons.contains(reason); }

  void SetMaskText(const std::string& maskText);
  void SetMaskTextToAiMode();
  void SetMaskTextToAutoLap();
  void SetMaskTextToWaiting();

 private:
  WIRED(Image, cover);
  WIRED(Image, spinner);
  WIRED_OPTIONAL(Text, maskTextComponent);
  WIRED_SELF(Animator, animator);
  std::set<Reason> reasons;

  void Refresh();
};

class QuestBattleSpGauge : public Component {
 public:
  void Show(int currentSp, int maxSp);

 private:
  WIRED(Image, mySpGauge);
  WIRED(Text, spTitleText);
  WIRED(Text, mySpAmountText);

  void OnStart() override;
};

}  // namespace Varek::View::QuestBattle
