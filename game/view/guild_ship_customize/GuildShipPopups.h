#pragma once
#include "game/event_handler/guild_ship_customize/IGuildShipCustomizeEventHandler.h"
#include "game/view/card_list/ChoiceRow.h"
#include "game/view/common/popup/HidePagePopupButton.h"

// Each OK tells the screen once its popup has closed.
namespace Varek::View::GuildShipCustomize {

using namespace EventHandler::GuildShipCustomize;

// A part's picture, name and bonus, above a note.
class GuildShipPartsPopup : public PopupView {
 protected:
  void ShowParts(const ShownParts& parts, const std::string& note);

  WIRED(Image, objectImage);
  WIRED(Text, itemName);
  WIRED(Text, itemDescription);
  WIRED(Text, cautionText);
  WIRED(HidePagePopupButton, closeButton);
};

class GuildShipBeforeAfterParts : public Component {
 public:
  WIRED(Text, beforeHpValueText);
  WIRED(Text, afterHpValueText);
  WIRED(Text, beforePointValueText);
  WIRED(Text, afterPointValueText);
};

// Whether to buy; after that, whether to fit it.
class GuildShipCustomizeConfirmPopup : public GuildShipPartsPopup {
 public:
  using InitialData = ConfirmPopupData;
  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(GuildShipBeforeAfterParts, beforeAfterParts);
  WIRED(HidePagePopupButton, okButton);
};

class GuildShipCustomizeDetailPopup : public GuildShipPartsPopup {
 public:
  struct InitialData {
    ShownParts parts;
    bool hasShipRight{};
  };
  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, itemNumText);
};

class GuildShipChoicePopup : public PopupView {
 protected:
  WIRED(Text, titleText);
  WIRED(Button, resetButton);
  WIRED(HidePagePopupButton, closeButton);
  WIRED(HidePagePopupButton, okButton);
};

// Opened with the RefineDic, of which it edits a copy.
class GuildShipCustomizeRefinePopup : public GuildShipChoicePopup {
 public:
  bool SetData(const BaseInitialData& data) override;

 private:
  void OnCreate() override;
  void Choose(std::vector<int> gainTypes);

  WIRED(ChoiceRow, gainTypeButtons);
  std::vector<int> chosen;
};

class GuildShipCustomizeSortPopup : public GuildShipChoicePopup {
 public:
  struct InitialData {
    GuildShipCustomizeSortType sortType{};
    OrderType orderType{};
  };
  bool SetData(const BaseInitialData& data) override;

 private:
  void OnCreate() override;
  void Choose(InitialData choice);

  WIRED(ChoiceRow, orderButtons);
  WIRED(ChoiceRow, sortTypeButtons);
  AUTHORED(std::vector<int>, customizeSceneButtons);  // the keys that each screen offers
  AUTHORED(std::vector<int>, tradePartsSceneButtons);
  InitialData chosen;
};

}  // namespace Varek::View::GuildShipCustomize
