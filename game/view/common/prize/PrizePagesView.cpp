/*
 * Keeps the full list and passes the pager's slice of it on as a single group without title or
 * colour, so no title row appears.
 */
#include "game/view/common/prize/PrizePagesView.h"

namespace Varek::View::Common {

void PrizePagesView::Show(std::vector<PrizeLine> value) {
  lines = std::move(value);
  pager->GetObject().SetActive(!lines.empty());
  scrollView->Show({{.lines = pager->InitPager(rowsPerPage, lines)}});
}

void PrizePagesView::ShowPage(int page) {
  pager->UpdateCurrentPage(page);
  scrollView->Show({{.lines = pager->RefreshPager(lines)}});  // the pager knows where it ends
}

}  // namespace Varek::View::Common
