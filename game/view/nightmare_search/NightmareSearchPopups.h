/*
 * Declares three popups of the search screens: buying a slot, the party of a running search, and
 * the conditions of an area. Each popup has an InitialData struct, which the opener fills and
 * SetData reads; the work is then split among small views that each set their own texts. The slot
 * popup reports back through its buy button, which passes the popup itself to the event handler.
 */
#pragma once
#include "game/event_handler/nightmare_search/INightmareSearchTopEventHandler.h"
#include "game/model/card/CardModel.h"
#include "game/model/nightmare_search/NightmareSearchDataModel.h"
#include "game/view/card/CardView.h"
#include "game/view/common/AmountChange.h"
#include "game/view/common/button/CommonButtonView.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/nightmare_search/NightmareSearchCountdownTimerView.h"

namespace Varek::View::NightmareSearch {

using Model::NightmareSearch::NightmareSearchDataModel;
using Model::NightmareSearch::NightmareSearchMstModel;
using Model::NightmareSearch::NightmareSearchTermsMstModel;

// Buys the slot of the popup that it stands in.
class NightmareSearchSpaceBuyPopupButton : public BaseButton<INightmareSearchTopEventHandler> {
  void Execute(INightmareSearchTopEventHandler& controller) override;
};

// Asks whether the player wants another slot. Who lacks the crystals is asked whether he wants to go to the shop.
class NightmareSearchSpaceBuyPopupView : public PopupView {
 public:
  struct InitialData {
    int price{}, presentCrystalCount{};
  };
  bool SetData(const BaseInitialData& data) override;
  // Static and fed by its argument, so the text can be built without an open popup.
  static std::string PrepareMessageText(const InitialData& data);
  // Reads the counts from initData, so SetData has to store them first.
  void SetNightmareSearchSpaceBuyPopupView(bool isBuy);
  int ItemShopMstId() const { return itemShopMstId; }

 private:
  WIRED(Text, confirmationText);
  WIRED(AmountChange, crystalCount);
  WIRED(NightmareSearchSpaceBuyPopupButton, buyButton);
  WIRED(HidePagePopupButton, closeButton);
  AUTHORED(int, itemShopMstId, 0);
  InitialData initData;
};

class NightmareSearchTeamFormationConfirmHeaderView : public Component {
 public:
  void SetUI(const std::string& questName, int seconds);
  // Serves as the countdown's callback and also for a search that was over before the popup
  // opened.
  void Timeout();

 private:
  WIRED(Text, nightmareSearchQuestNameText);
  WIRED(Text, remainingTimeText);
  // Sits on the object of the text above, so the header and the countdown write to one and the
  // same text.
  WIRED_AS(NightmareSearchCountdownTimerView, countdownTimerView, "remainingTimeText");
};

class NightmareSearchTeamFormationConfirmMainView : public Component {
 public:
  void SetUI(const CardModels& selectedNightmareCardModelItr);

 private:
  WIRED(SceneObject, mainPanel);
  // Copied into mainPanel once for each card of the party.
  WIRED_TEMPLATE(CardView, nightmareCardViewPrefab);
};

// The party of a search that runs.
class NightmareSearchTeamFormationConfirmPopupView : public PopupView {
 public:
  struct InitialData {
    NightmareSearchMstModel nightmareSearchMstModel;
    // Without a value there is no end time to count to, and SetData returns false.
    std::optional<NightmareSearchDataModel> nightmareSearchDataModel;
    CardModels selectedNightmareCardModelItr;
  };
  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(NightmareSearchTeamFormationConfirmHeaderView, hearderView);
  WIRED(NightmareSearchTeamFormationConfirmMainView, mainView);
  WIRED(HidePagePopupButton, closeButton);
};

class NightmareSearchErrorTextView : public Component {
 public:
  // The label is dark brown if isClear is true and red otherwise.
  void SetNightmareSearchErrorTextView(const std::string& errorStr, bool isClear);

 private:
  WIRED(Text, nightmareSearchErrorLabelText);
};

// What an area asks of the nightmares that search it.
class NightmareSearchErrorConfirmPopupView : public PopupView {
 public:
  struct InitialData {
    std::string areaName;
    std::vector<NightmareSearchTermsMstModel> extractedTermsMstModelItr;
  };
  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, nightmareSearchErrorConfirmHeadingText);
  WIRED(SceneObject, errorMessage);
  // SetData hides the lines that have no term and leaves out terms beyond the fifth.
  WIRED_LIST(NightmareSearchErrorTextView, nightmareSearchErrorTextViewList, 5);
  WIRED(HidePagePopupButton, closeButton);
};

}  // namespace Varek::View::NightmareSearch
