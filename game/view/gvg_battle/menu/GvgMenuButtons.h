#pragma once
#include <optional>

#include "engine/ui/Text.h"
#include "game/event_handler/gvg_battle/IGvgBattleUiEventHandler.h"
#include "game/view/common/button/BaseButton.h"
#include "game/view/common/popup/PopupView.h"

// Buttons of a guild battle's menu and of its popups.
namespace Varek::View::Gvg {

using EventHandler::GvgBattle::IGvgBattleStateEventHandler;
using EventHandler::GvgBattle::IGvgBattleUiEventHandler;

// Takes a member's place in the other row, and closes the popup that it stands in.
class GvgBattleChangeButtonView : public BaseButton<IGvgBattleStateEventHandler> {
 public:
  void SetUserId(int value) { userId = value; }
  void SetAction(Callback<> value) { action = std::move(value); }  // runs when the popup has closed
  void SetAction(int objectId, Callback<int> value) {
    action = [=] { value(objectId); };
  }

 private:
  void OnStart() override { popupView = GetComponentInParent<PopupView>(); }
  void Execute(IGvgBattleStateEventHandler& state) override;

  AUTHORED(int, userId, 0);
  Ref<PopupView> popupView;
  Callback<> action;
};

class GvgBattleHomeButtonView : public BaseButton<IGvgBattleUiEventHandler> {
  AUTHORED(std::string, sceneName);
  void Execute(IGvgBattleUiEventHandler& controller) override { controller.OnTransitionScene(sceneName); }
};

// Calls the guild's members into the battle, every two seconds at most.
class GvgBattleNotifyToGuildMemberButton : public BaseButton<IGvgBattleUiEventHandler> {
 public:
  void SetInteractable(bool enable);

 private:
  void OnUpdate() override;
  void Execute(IGvgBattleUiEventHandler& controller) override;

  WIRED(Text, imageText);
  std::optional<Color> labelColor;  // as it is while the button can be used
  double coolTime{};                // seconds that are left
};

class GvgBattleUltimateArtInfoButtonView : public ClickButton<&IGvgBattleUiEventHandler::OnShowUltimateArtInfo> {};

}  // namespace Varek::View::Gvg

namespace Varek {
using View::Gvg::GvgBattleChangeButtonView;
using View::Gvg::GvgBattleHomeButtonView;
using View::Gvg::GvgBattleNotifyToGuildMemberButton;
using View::Gvg::GvgBattleUltimateArtInfoButtonView;
}  // namespace Varek
