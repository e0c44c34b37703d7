#pragma once
#include "engine/ui/Text.h"
#include "engine/ui/control/ScrollView.h"
#include "game/net/present_box/PresentBoxRecords.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/common/popup/PopupView.h"
#include "game/view/present_box/PresentBoxButtons.h"

namespace Varek::View::PresentBox {

// A line of the result.
class PresentBoxList : public Component {
 public:
  void SetUI(const std::string& presentNameValueString, int presentCountValueNum);
  void SetTotal(const std::string& caption, int total);

 private:
  WIRED(Text, presentNameValueText);
  WIRED(Text, presentCountValueText);
};

class WarningPresentBoxPopupMessageView : public Component {
 public:
  void SetUI(const std::string& message) { warningPresentBoxMessageText->SetText(message); }

 private:
  WIRED(Text, warningPresentBoxMessageText);
};

// A popup that ends with OK, or with the question whether to expand the slots.
class ExpandQuestionPopupView : public PopupView {
 protected:
  void AskToExpand(bool asks, bool isStorage);  // the warehouse's slots, or those at hand

  WIRED(Text, titleText);

 private:
  WIRED(HidePagePopupButton, okButton);
  WIRED(HidePagePopupButton, transitionCancelButton);
  WIRED(PresentBoxTransitionExpandButton, transitionOkButton);
};

// What a receipt has brought, sold and used, and why presents have stayed in the box. It is one column of lines, so
// that a warning shows also without the part that it belongs to.
class PresentAllReceivePopupParts : public ExpandQuestionPopupView {
 public:
  struct InitialData {
    ReceivePresentRes receivePresentRes;
    bool allReceive{};  // it was for several presents
    bool isSendCardStorageFlag{};
  };

  bool SetData(const BaseInitialData& data) override;

 private:
  using Entries = std::vector<Net::Http::PresentBox::ReceiveList>;

  void AddSale(const ReceivePresentRes& receipt);
  void AddReceived(const InitialData& data);
  void AddWarnings(const InitialData& data);
  void AddExchangeNote(const ReceivePresentRes& receipt);
  void AddJobBooks(const ReceivePresentRes& receipt);
  void AddPart(const std::string& title, const Entries& entries);
  void AddWarning(const std::string& message);
  template <class Line>
  Ref<Line> Add(const WiredTemplate<Line>& original);
  void FitToLines();

  WIRED(ScrollView, scrollView);
  WIRED_TEMPLATE(Text, partTitleText);
  WIRED_TEMPLATE(PresentBoxList, presentBoxListPrefab);
  WIRED_TEMPLATE(WarningPresentBoxPopupMessageView, warningPresentBoxPopupMessageViewPrefab);
  WIRED_TEMPLATE(Image, presentBoxSeparator);
  AUTHORED(float, maxHeight, 1100);
  bool expandFreeAvailable = false;
};

}  // namespace Varek::View::PresentBox
