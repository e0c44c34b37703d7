#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/ListView.h"
#include "game/event_handler/my_page/IWorldChatEvents.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::MyPage {

// A room as the server's configuration names it; where that doesn't name every room, they have numbers.
struct WorldChatRoom {
  static int Count();
  static WorldChatRoom At(int roomNumber);

  std::string name;
  bool isColabo{};
};

// One message. Another player's can be tapped.
class WorldChatScrollCellView : public BaseButton<IWorldChatEvents> {
 public:
  void Show(const WorldChatDataRecord& message, bool isTranslate, bool isOwn);
  float HeightIn(float width) const { return messageText->PreferredSize(width).y + air; }

 private:
  void Execute(IWorldChatEvents& controller) override { controller.OpenSelectPopup(worldChatData); }

  WIRED(Text, messageText);
  AUTHORED(float, air, 6.0f);
  AUTHORED(std::string, nameColor, "#cb6642");
  WorldChatDataRecord worldChatData;
};

class WorldChatScrollView : public ListView, public IListSource {
 public:
  // What the player reads stays where it is, unless that is the list's end or the last message is asked for.
  void UpdateList(int userId, std::vector<WorldChatDataRecord> messages, bool isTranslate, bool viewLastCell);
  void UpdateScrollPosition() { Reload(1); }

  int CellCount(ListView& list) override { return static_cast<int>(messages.size()); }
  float CellSize(ListView& list, int index) override;
  Ref<SceneObject> CellAt(ListView& list, int index) override;

 private:
  void OnCreate() override { SetSource(this); }
  void Fill(WorldChatScrollCellView& row, int index) const;

  WIRED_TEMPLATE(WorldChatScrollCellView, cell);
  std::vector<WorldChatDataRecord> messages;
  int userId = 0;
  bool isTranslate = false;
};

// The world chat on the home screen: a window that slides away, or grows over the character.
class WorldChatView : public Component {
 public:
  void Init(bool translateEnabled, int roomNumber, bool isOpened);
  void SetWorldName(int roomNumber);
  void SetWorldName(const std::string& name) { window->roomButton->worldNameText->SetText(name); }
  void UpdateMessages(int userId, std::vector<WorldChatDataRecord> messages, bool isTranslate, bool viewLastCell) {
    window->scrollView->UpdateList(userId, std::move(messages), isTranslate, viewLastCell);
  }

  void Show() { Slide(true); }
  void Hide() { Slide(false); }
  void SwitchTranslate();
  void SwitchScaleWindow();
  bool IsLarge() const { return isScaleWindow; }

 private:
  struct RoomButton : ClickButton<&IWorldChatEvents::SelectRoom> {
    WIRED(Text, worldNameText);
    WIRED(Image, colaboIcon);
  };
  struct Switch : Button {
    void Set(bool isOn) {
      on->SetActive(isOn);
      off->SetActive(!isOn);
    }

    WIRED(SceneObject, on);
    WIRED(SceneObject, off);
  };
  struct Window : Component {
    WIRED(WorldChatScrollView, scrollView);
    WIRED(Button, hideButton);
    WIRED(RoomButton, roomButton);
    WIRED(Switch, translateButton);
    WIRED(Switch, scaleButton);
    WIRED(ClickButton<&IWorldChatEvents::StartWriteMessage>, writeButton);
  };

  void OnCreate() override;
  void Slide(bool isShown);
  void Rest(bool isShown);
  float WindowX(bool isShown) const { return isShown ? 0 : hiddenX.Get(); }

  WIRED(Button, showButton);
  WIRED(Window, window);
  AUTHORED(float, shrunkHeight, 0.0f);
  AUTHORED(float, expandedHeight, 0.0f);
  AUTHORED(float, hiddenX, 0.0f);
  bool translateEnabled = false, isScaleWindow = false;
};

}  // namespace Varek::View::MyPage
