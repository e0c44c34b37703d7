/*
 * Lists medals as rows and explains one of them in a popup. MedalSeriesListScrollView copies a row
 * from its template and fills it, and the row remembers its series and medal. A handler that
 * receives the row from one of its two buttons can therefore ask it what was chosen. The popup
 * gets copies of texts and a sprite through InitialData and doesn't refer back to the row.
 */
#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/event_handler/medal_trade/MedalTradeEvents.h"
#include "game/model/medal_trade/MedalTradeModels.h"
#include "game/view/common/button/BaseButton.h"
#include "game/view/common/popup/HidePagePopupButton.h"

namespace Varek::View::MedalTrade {

class MedalTradeSeriesButton : public BaseButton<IMedalTradeTopEventHandler> {
  void Execute(IMedalTradeTopEventHandler& controller) override;
};
class MedalTradeSeriesDetailPopupButton : public BaseButton<IMedalTradeTopEventHandler> {
  void Execute(IMedalTradeTopEventHandler& controller) override;
};

// A kind of medal, or several of them behind one row, and how many the player has.
class MedalPartView : public Component {
 public:
  // The medal's master may be none.
  void SetUI(const ItemMstModel& medal, const MedalTradeSeriesMstModel& series, int count);
  void SetMedalImage(const SpritePtr& sprite);

  // The picture that the row shows right now, which another view can reuse without loading it
  // again.
  SpritePtr MedalImageSprite() const { return medalIconImage->Sprite(); }
  const MedalTradeSeriesMstModel& GetSeries() const { return medalTradeSeriesMstModel; }
  // May be none, as SetUI accepts a row without a medal; test it before reading fields.
  const ItemMstModel& GetMedal() const { return itemMstModel; }

 private:
  WIRED(Image, medalIconImage);
  WIRED(Text, medalNameText);
  WIRED(Text, medalDescriptionText);
  WIRED(Text, medalNumberLabelText);
  WIRED(Text, medalNumberValueText);
  WIRED(MedalTradeSeriesDetailPopupButton, detailButton);
  WIRED(MedalTradeSeriesButton, selectButton);
  // Both are set by SetUI, so the getters are of no use before it.
  MedalTradeSeriesMstModel medalTradeSeriesMstModel;
  ItemMstModel itemMstModel;
};

class MedalSeriesListScrollView : public Component {
 public:
  // Returns the new row because its picture isn't set here; the caller can pass one to
  // SetMedalImage later.
  Ref<MedalPartView> AddMedalPartView(const ItemMstModel& medal, const MedalTradeSeriesMstModel& series, int count);

 private:
  WIRED(ScrollView, scrollView);
  WIRED_TEMPLATE(MedalPartView, rowTemplate);
};

// "MedalDetailPopup": what a medal is, and how to get some.
class MedalTradeSeriesDetailPopup : public PopupView {
 public:
  struct InitialData {
    std::string medalNameStr, medalDescriptionStr, medalObtentionStr;
    SpritePtr medalImageSprite;
  };
  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, medalNameText);
  WIRED(Image, medalImage);
  WIRED(Text, medalDescriptionText);
  WIRED(Text, medalObtentionText);
  WIRED(HidePagePopupButton, closeButton);
};

// "MedalTradeOverPopup": one can't exchange these medals any more.
class MedalTradeOverPopupView : public PopupView {
  WIRED(Text, messageText);
  WIRED(HidePagePopupButton, okButton);
};

}  // namespace Varek::View::MedalTrade
