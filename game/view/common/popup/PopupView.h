#pragma once
#include "engine/core/scene/Wired.h"
#include "game/event_handler/common/BaseInitialData.h"

namespace Engine {
class CanvasGroup;
class Text;
}  // namespace Engine

namespace Varek::View::Common {

enum class PopupAnimationType { Expand, Fade, Slide, None };

// The base of every popup. A popup is its class with its fields, made by name; screens open it through their
// controller:
//
//   class GuildJoinPopup : public PopupView {
//    public:
//     struct InitData { std::string guildName; };
//     bool SetData(const BaseInitialData& data) override {
//       const auto* guild = data.As<InitData>();
//       if (guild) guildNameText->SetText(guild->guildName);
//       return guild;
//     }
//    private:
//     WIRED(Text, guildNameText);
//     WIRED(HidePagePopupButton, closeButton);
//   };
//   PREFAB("Popup/GuildTop/GuildJoinPopup", GuildJoinPopup);  // one of the screen "GuildTop"
//
//   OnShowPopup("GuildJoinPopup", GuildJoinPopup::InitData{.guildName = "Larks"});
//
// What runs while it is created (OnCreate) comes before the data, OnStart after it.
class PopupView : public Component {
 public:
  // Fills the popup. False: that is nothing it can show, and it does not open.
  virtual bool SetData(const BaseInitialData& data) { return true; }

  // Puts the popup in front of everything in the container and moves it in; the action runs when it is there. During a
  // delay nothing of it shows, nor what dims the screen behind it.
  virtual void DoShow(SceneObject& container, Callback<> action = {}, float delay = 0);
  // Moves it in or out; game time may stand still meanwhile.
  virtual void PopupAnimation(Callback<> action, bool show);
  void Hide(Callback<> action = {}) { PopupAnimation(std::move(action), false); }

  // Runs a task on the current screen, so that it outlives the popup.
  static TaskHandle ExecuteCoroutine(Routine task);

  Callback<> androidBackKeyAction;             // in place of closing
  AUTHORED(bool, isAndroidBackEnable, false);  // the back key may close it
  AUTHORED(PopupAnimationType, animationType, PopupAnimationType::Expand);
  AUTHORED(float, AppearDisappearSpeed, 0.1f);  // seconds of a fade or slide

 protected:
  // Makes the popup as much higher as the words need, when the text stretches with it. Words for which no screen is
  // high enough get smaller.
  void GrowWith(Text& text);

 private:
  void PrepareToAppear();
  Routine ShowLater(float delay, Callback<> action);
  float ScreenWidth() const;

  Ref<CanvasGroup> canvasGroup;
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::PopupView;
}  // namespace Varek
