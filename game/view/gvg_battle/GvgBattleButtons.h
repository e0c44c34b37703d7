#pragma once
#include "engine/motion/Animator.h"
#include "game/event_handler/gvg_battle/IGvgBattleUiEventHandler.h"
#include "game/event_handler/gvg_battle/IGvgWGCUIEventHandler.h"
#include "game/view/common/battle/BattleControls.h"

// The buttons on a guild battle's display.
namespace Varek::View::GvgBattle {

using EventHandler::GvgBattle::IGvgBattleStateEventHandler;
using EventHandler::GvgBattle::IGvgBattleUiEventHandler;
using EventHandler::GvgBattle::IGvgWGCUIEventHandler;

class GvgBattleDeckChangeButtonView : public ClickButton<&IGvgBattleUiEventHandler::OnOpenDeckChangeList> {};
class GvgBattleUiTempleteStampPartsCloseButton
    : public ClickButton<&IGvgBattleUiEventHandler::OnCloseChatStampTemplate> {};

class SetMessagePinButton : public BaseButton<IGvgBattleUiEventHandler> {
  AUTHORED(bool, isSet, false);
  void Execute(IGvgBattleUiEventHandler& controller) override { controller.OnSetMessagePin(isSet); }
};

class GvgReplayBattleLogButton : public BaseButton<IGvgBattleUiEventHandler> {
  void Execute(IGvgBattleUiEventHandler& controller) override {
    controller.OnGetBattleHistoryWithType(EventHandler::GvgBattle::HistoryType::All, 0);
  }
};

// Lies over the name of a guild.
class ShowGuildMemberListPopupButton : public BaseButton<IGvgBattleUiEventHandler> {
 public:
  int ViewGuildId{};
  bool IsOwn{};

 private:
  void Execute(IGvgBattleUiEventHandler& controller) override { controller.OnShowGuildMemberList(ViewGuildId, IsOwn); }
};

// From the result to the next screen, once.
class GvgBattleResultButton : public BaseButton<IGvgBattleUiEventHandler> {
 public:
  void Arm(bool isOn);  // says so, too

 private:
  bool touchCheck{};
  void Execute(IGvgBattleUiEventHandler& controller) override {
    if (!std::exchange(touchCheck, true)) controller.OnResultTransition();
  }
};

// Between the guild's chat and that of the spectators.
class VOZOpenChatButton : public BaseButton<IGvgWGCUIEventHandler> {
  AUTHORED(bool, isBattleChat, false);
  void Execute(IGvgWGCUIEventHandler& controller) override { controller.OnVOZOpenChatButton(isBattleChat); }
};

class GvgBattleChangeAiModeButtonView : public Common::BattleAutoButton {
 public:
  GvgBattleChangeAiModeButtonView() : BattleAutoButton(true) {}

 private:
  void OnStart() override;
};

class GvgBattleShowConfirmArtButton : public Common::ConfirmArtButton<&IGvgBattleUiEventHandler::OnShowConfirmArt> {};

// Switches between the hand and the list of arts.
class GvgBattleArtListTab : public Common::ScreenButton {
 public:
  Ref<Common::IArtListTabs> ArtListView;
  Ref<Animator> artListWindow;  // its flag "Art" is set while the arts are shown

  void Open();  // as if it had been tapped
  void OnPointerClick(const Pointer& pointer) override;

 private:
  WIRED(Image, icon);
  WIRED(Text, caption);
  AUTHORED(bool, isSkill, false);  // true: it opens the list of arts
};

// Leaves the hunt for SP, once each time that the screen has armed it.
class GvgBattleCloseRecoverySP : public BaseButton<IGvgBattleUiEventHandler> {
 public:
  bool viewCheck{};

 private:
  void Execute(IGvgBattleUiEventHandler& controller) override {
    if (std::exchange(viewCheck, false)) controller.OnSpRecoveryModeEnd();
  }
};

// Opens the hunt for SP.
class GvgBattleViewRecoverySP : public BaseButton<IGvgBattleUiEventHandler> {
 public:
  Ref<GvgBattleCloseRecoverySP> closeButton;

  void CoolTime(float seconds);
  // Whether the SP don't suffice for what the player could do next: with cards in the hand, or without.
  void ActiveNeedSpAlert(bool set, bool hasCard);

 private:
  WIRED(Text, buttonAvailableText);
  WIRED(Image, spCooltime);  // fills up from the bottom, and then goes
  WIRED(Image, needSpAlert);
  WIRED(Text, noSpUseSkill);

  void OnCreate() override;
  void Execute(IGvgBattleUiEventHandler& controller) override;
};

}  // namespace Varek::View::GvgBattle
