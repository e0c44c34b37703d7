#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/ListView.h"
#include "game/config/DeliveryCountryConfig.h"
#include "game/event_handler/common/FlagChoice.h"
#include "game/view/common/popup/HidePagePopupButton.h"

namespace Varek::View::Common {

using EventHandler::Common::ISelectFlagEventHandler;

// Asks the screen to let the player choose a flag.
class SelectFlagButton : public ClickButton<&ISelectFlagEventHandler::OnClickSelectFlagButton> {};

class SelectFlagSelectButton : public Button {
 public:
  // Without a picture the flag has its country's name.
  void Show(int code, const SpritePtr& flag, bool isSelected);
  int Code() const { return code; }

 private:
  WIRED(SceneObject, onButton);  // what marks the chosen one, behind the rest
  WIRED(Image, flagImage);
  WIRED(Text, nameText);
  int code = 0;
};

// A row of the list: the name of an area, or flags.
class SelectFlagCellView : public Component {
 public:
  static constexpr int ColumnNum = 6;

  struct ScrollData {
    int textKey = 0;         // of the area
    std::vector<int> codes;  // of the flags, else

    bool operator==(const ScrollData&) const = default;
  };

  void Show(const ScrollData& row, const FlagDictionary& flags);

 private:
  WIRED(Text, head);
  WIRED_LIST(SelectFlagSelectButton, buttons, ColumnNum);
  void OnCreate() override;
};

// All flags of players, or of guilds, which have some of their own ("SelectFlagPopup"). The chosen one is
// FlagChoice::SelectCountryCode; once the popup has closed, the screen hears of OK or cancel.
class SelectFlagPopup : public PopupView, public IListSource {
 public:
  struct InitData {
    int CountryCode = -1;  // the present one
    FlagDictionary CountryFlagDict;
    bool IsActiveResetButton = false;  // the player may choose to have none
    bool IsGuild = false;
  };
  using ScrollData = SelectFlagCellView::ScrollData;

  bool SetData(const BaseInitialData& data) override;
  void Select(int code);

  // The game's own flags come first. No row has countries of two areas.
  static std::vector<ScrollData> MakeRows(const std::vector<int>& ownFlags,
                                          const std::vector<Config::CountryData>& countries);

 protected:
  void OnCreate() override;
  void OnStart() override { scroller->SetSource(this); }

 private:
  int CellCount(ListView& list) override { return static_cast<int>(scrollDatas.size()); }
  float CellSize(ListView& list, int index) override;
  Ref<SceneObject> CellAt(ListView& list, int index) override;

  WIRED(Text, titleText);
  WIRED(ListView, scroller);
  WIRED_TEMPLATE(SelectFlagCellView, cellTemplate);
  WIRED(Button, resetButton);
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(HidePagePopupButton, okButton);

  std::vector<ScrollData> scrollDatas;
  FlagDictionary flags;
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::SelectFlagButton;
using View::Common::SelectFlagPopup;
}  // namespace Varek
