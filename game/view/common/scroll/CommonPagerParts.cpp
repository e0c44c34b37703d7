/*
 * Does the pager's work that doesn't depend on the type of the rows: it counts the pages, words
 * the counter and has the arrows shown to match. The templates in the header call CountPages
 * before they cut a page, because the counter and the next arrow both rely on maxPageNum.
 */
#include "game/view/common/scroll/CommonPagerParts.h"

#include "engine/core/Log.h"
#include "engine/data/Format.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::View::Common {

static std::string Counted(int page, int pages) {
  return ToStringExtand::ToStringWithComma(page) + "/" + ToStringExtand::ToStringWithComma(pages);
}

// Writes only the text; the arrows keep their state until ViewPager is called.
void CommonPagerParts::InitPager(int newCurrentPage, int maxPage, DisplayType type) {
  currentPage = newCurrentPage;
  maxPageNum = maxPage;
  displayType = type;
  pagerCountValueText->SetText(Counted(currentPage, maxPageNum));
}

void CommonPagerParts::ViewPager(int page) {
  // An empty list has 0 pages but reads 1/1, and on page 1 both arrows are hidden.
  Show(page, maxPageNum, maxPageNum < 1 ? "1/1" : Counted(page, maxPageNum));
}

void CommonPagerParts::CountPages(size_t rows) {
  // Rounds up: with 20 per page, 40 rows give 2 pages, 41 give 3 and none give 0.
  maxPageNum = static_cast<int>((rows + static_cast<size_t>(maxPerPage) - 1) / static_cast<size_t>(maxPerPage));
}

std::string CommonPagerParts::GetCurrentDisplay(int page) const {
  const auto lap = [](const std::string& words, auto... numbers) {
    return Format(LocalizationManager::LocalizeScript(words), numbers...);
  };
  switch (displayType) {
    case DisplayType::Page: return Counted(page, maxPageNum);
    case DisplayType::Step: return lap(displayTypeStepFormatStr, page, maxPageNum);
    case DisplayType::InfiniteStep: return lap(displayTypeInfiniteStepFormatStr, page);
    case DisplayType::AfterLimitStep:
      // The last page stands for all laps from there on. With maxPageNum 5, page 3 is worded with
      // 3 and 4, page 5 with 5 alone.
      return page < maxPageNum ? lap(displayTypeStepFormatStr, page, maxPageNum - 1)
                               : lap(displayTypeAfterLimitStepFormatStr, maxPageNum);
  }
  Log::Warning("invalid current display type {}", static_cast<int>(displayType));
  return "-/-";
}

void RankingPagerView::ViewPager(int page, int maxPage) {
  currentPage = page;
  maxPageNum = maxPage;
  Show(page, maxPage, maxPage < 1 ? "-/-" : Counted(page, maxPage));
}

}  // namespace Varek::View::Common
