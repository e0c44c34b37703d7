#pragma once
#include "game/view/common/prize/PrizeListView.h"
#include "game/view/common/scroll/CommonPagerParts.h"

namespace Varek::View::Common {

// Prizes on pages of 20. The arrows ask the screen (IPagerEventHandler), which turns the page.
class PrizePagesView : public Component {
 public:
  static constexpr int rowsPerPage = 20;

  void Show(std::vector<PrizeLine> value);
  void ShowNextPage() { ShowPage(pager->CurrentPage() + 1); }
  void ShowPreviousPage() { ShowPage(pager->CurrentPage() - 1); }
  void SetEmptyText(TextKey text) { scrollView->SetEmptyText(text); }

 private:
  void ShowPage(int page);

  WIRED(PrizeListView, scrollView);
  WIRED(CommonPagerParts, pager);
  std::vector<PrizeLine> lines;
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::PrizePagesView;
}  // namespace Varek
