/*
 * Works out which threads a page shows, and sends a favorite mark to the server, undoing it on the
 * row after an error.
 */
#include "game/controller/bbs/BbsThreadScreen.h"

#include <algorithm>

#include "game/config/bbs/BbsConfig.h"
#include "game/net/bbs/BbsApi.h"

namespace Varek::Controller::Bbs {

// With 45 threads and pages of 20 the last page is 3, covering 40 up to 45; with none, -1 / 20
// truncates to 0 and one empty page remains.
BbsThreadScreen::Range BbsThreadScreen::Turn(PagingType type, int count) {
  constexpr int size = Config::BbsConfig::ItemCountInPage;
  lastPage = (count - 1) / size + 1;
  page = TurnPage(type, page, lastPage);
  return {(page - 1) * size, std::min(page * size, count)};
}

// The row shows the new state already.
void BbsThreadScreen::OnClickFavoriteThread(int id, bool isFavorite) {
  const ApiErrors takeBack = Guarded(this, [=, this](const std::vector<BriscResError>& errors) {
    if (const auto row = RowOf(id)) row->SetFavorite(!isFavorite);
    OnShowErrorPopup(errors);
  });
  if (isFavorite)
    BbsApi::NewFavoriteThread(id, {}, takeBack);
  else
    BbsApi::DeleteFavoriteThread(id, {}, takeBack);
}

}  // namespace Varek::Controller::Bbs
