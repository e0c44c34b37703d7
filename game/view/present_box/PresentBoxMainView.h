/*
 * Draws one page of the present box or of the history. ShowPage takes the open page from
 * PresentPages, passes the counts to the pager, and has the list make a row for each present,
 * which the caller's fill function completes. The box and the history share this path through
 * templates and differ in their row and pager types. The box adds the switch for the order and the
 * button that receives everything.
 */
#pragma once
#include "engine/ui/control/ListView.h"
#include "game/config/present/PresentConfig.h"
#include "game/view/common/button/CommonButtonView.h"
#include "game/view/common/scroll/CommonPagerParts.h"
#include "game/view/present_box/PresentBoxView.h"

// The paged lists of the box and of the history.
namespace Varek::View::PresentBox {

template <class Arrow>
class PresentPagerView : public Common::PagerCounter<Arrow, Arrow> {
 public:
  static constexpr const char* pagerTextStr = "{0}/{1}";

  static int GetLastPage(int maxPerPage, int listSize) { return PresentPages::GetLastPage(maxPerPage, listSize); }
  // Keeps the page given to the counter at or below the last one. With listSize 0 the text reads
  // "-/-" instead of numbers.
  void Refresh(int current, int maxPerPage, int listSize) {
    const int last = GetLastPage(maxPerPage, listSize);
    this->Show(std::min(current, last), last,
               listSize > 0 ? Format(pagerTextStr, current, last) : Format(pagerTextStr, "-", "-"));
  }
};
class PresentBoxPagerView : public PresentPagerView<PresentBoxArrowButton> {};
class PresentHistoryPagerView : public PresentPagerView<PresentHistoryArrowButton> {};

template <class Row, class Pager>
class PresentListView : public Component {
 public:
  // The open page, from its top.
  void ShowPage(const PresentPages& pages, std::function<void(Row&, const Ptr<PresentBoxDataModel>&)> fill) {
    // Kept as a local copy, which the row callback copies again, so that rows can be filled
    // without going back to pages.
    const Presents page = pages.Page();
    presentBoxPagerView->Refresh(pages.CurrentPage(), PresentConfig::scrollItemMaxNumberPerPage, pages.Count());
    // Either the notice or the list is visible, depending on whether the page has presents.
    presentNothingText->GetObject().SetActive(page.empty());
    scrollView->GetObject().SetActive(!page.empty());
    scrollView->SetSpacing(rowSpacing);
    // The index counts within the open page, not the whole list: index 0 is the first present of
    // this page.
    scrollView->template Show<Row>(rowTemplate, static_cast<int>(page.size()),
                                   [page, fill](Row& row, int index) { fill(row, page[index]); });
  }

 private:
  WIRED(ListView, scrollView);
  WIRED_TEMPLATE(Row, rowTemplate);
  WIRED(Text, presentNothingText);
  WIRED(Pager, presentBoxPagerView);
  AUTHORED(float, rowSpacing, 8);
};

// The chosen order is lit, and the other one is a button.
class PresentBoxOrderChangeButtonParts : public Component {
 public:
  // With isNewestFirst true, the lit "new" object and the pressable "old" button show, and the
  // other two are hidden. False swaps all four, so one object of each pair is visible.
  void SetPresentBoxOrderChangeButton(bool isNewestFirst) {
    orderNewOnButton->SetActive(isNewestFirst);
    orderOldOnButton->SetActive(!isNewestFirst);
    orderNewOffButton->GetObject().SetActive(!isNewestFirst);
    orderOldOffButton->GetObject().SetActive(isNewestFirst);
  }

 private:
  WIRED(SceneObject, orderNewOnButton);
  WIRED(PresentBoxOrderNewOffButton, orderNewOffButton);
  WIRED(SceneObject, orderOldOnButton);
  WIRED(PresentBoxOrderOldOffButton, orderOldOffButton);
};

class PresentBoxMainView : public PresentListView<PresentBoxView, PresentBoxPagerView> {
 public:
  void OnSetPresentBoxOrderChangeButton(bool isNewestFirst) {
    presentBoxOrderChangeButtonParts->SetPresentBoxOrderChangeButton(isNewestFirst);
  }
  // Goes through the general button view, not through the button that carries the click.
  void SetCanReceiveAll(bool can) { receiveAllButtonView->SetState(can, false); }

 private:
  WIRED(PresentBoxOrderChangeButtonParts, presentBoxOrderChangeButtonParts);
  WIRED(PresentBoxReceiveAllButton, receiveAllButton);
  // Bound by the name of the field above, so both fields reach the same scene object.
  WIRED_AS(CommonButtonView, receiveAllButtonView, "receiveAllButton");
};

class PresentHistoryMainView : public PresentListView<PresentHistoryView, PresentHistoryPagerView> {};

}  // namespace Varek::View::PresentBox
