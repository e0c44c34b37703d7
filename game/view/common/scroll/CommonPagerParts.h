#pragma once
#include <algorithm>

#include "engine/ui/Text.h"
#include "game/event_handler/gve_out_battle/IGveRankingEventHandler.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::EventHandler::Common {

class IPagerEventHandler {
 public:
  virtual void OnPagerPrevArrowClicked() = 0;
  virtual void OnPagerNextArrowClicked() = 0;
};

}  // namespace Varek::EventHandler::Common

namespace Varek::View::Common {

class PagerPrevArrowButton : public ClickButton<&EventHandler::Common::IPagerEventHandler::OnPagerPrevArrowClicked> {};
class PagerNextArrowButton : public ClickButton<&EventHandler::Common::IPagerEventHandler::OnPagerNextArrowClicked> {};
class RankingPagerPrevArrowButton
    : public ClickButton<&EventHandler::GveOutBattle::IGveRankingEventHandler::OnPagerPrevArrowClicked> {};
class RankingPagerNextArrowButton
    : public ClickButton<&EventHandler::GveOutBattle::IGveRankingEventHandler::OnPagerNextArrowClicked> {};

// A counter such as 3/12 between two arrows, of which those are seen that lead somewhere.
template <class PrevButton, class NextButton>
class PagerCounter : public Component {
 protected:
  void Show(int page, int pages, const std::string& text) {
    pagerCountValueText->SetText(text);
    pagerPrevArrowButton->GetObject().SetActive(page > 1);
    pagerNextArrowButton->GetObject().SetActive(page < pages);
  }

  WIRED(PrevButton, pagerPrevArrowButton);
  WIRED(Text, pagerCountValueText);
  WIRED(NextButton, pagerNextArrowButton);
};

// Shows a long list page by page. Pages count from 1.
//
//   Show(pager->InitPager(10, friends));                           // and when an arrow was touched:
//   Show(pager->OnSetCommonPagerNextArrowButton(friends));
//
// Where the server cuts the pages the other InitPager and ViewPager only show the counter.
class CommonPagerParts : public PagerCounter<PagerPrevArrowButton, PagerNextArrowButton> {
 public:
  // What a page is called: 3/12, a lap of several, a lap without end, or one beyond which all are alike.
  enum class DisplayType { Page, Step, InfiniteStep, AfterLimitStep };

  int CurrentPage() const { return currentPage; }
  int MaxPageNum() const { return maxPageNum; }
  void UpdateCurrentPage(int value) { currentPage = value; }

  void InitPager(int newCurrentPage, int maxPage, DisplayType type);
  void ViewPager(int page);  // without going there
  std::string GetCurrentDisplay(int page) const;

  // These give the rows of the page that is shown now.
  template <class T>
  std::vector<T> InitPager(int rowsPerPage, const std::vector<T>& list, DisplayType type = DisplayType::Page) {
    displayType = type;
    return InitPager(rowsPerPage, list, 1);
  }
  template <class T>
  std::vector<T> InitPager(int rowsPerPage, const std::vector<T>& list, int newCurrentPage) {
    maxPerPage = std::max(rowsPerPage, 1);
    currentPage = newCurrentPage;
    CountPages(list.size());
    return ShowPage(list);
  }
  // The list has changed.
  template <class T>
  std::vector<T> RefreshPager(const std::vector<T>& list) {
    CountPages(list.size());
    currentPage = std::clamp(currentPage, 1, std::max(maxPageNum, 1));
    return ShowPage(list);
  }
  // Where there is no such page they change nothing and give the whole list.
  template <class T>
  std::vector<T> OnSetCommonPagerNextArrowButton(const std::vector<T>& list) {
    if (currentPage >= maxPageNum) return list;
    currentPage++;
    return ShowPage(list);
  }
  template <class T>
  std::vector<T> OnSetCommonPagerPrevArrowButton(const std::vector<T>& list) {
    if (currentPage <= 1) return list;
    currentPage--;
    return ShowPage(list);
  }

 private:
  void CountPages(size_t rows);
  template <class T>
  std::vector<T> ShowPage(const std::vector<T>& list) {
    ViewPager(currentPage);
    const auto perPage = static_cast<size_t>(maxPerPage), start = perPage * static_cast<size_t>(currentPage - 1);
    if (currentPage < 1 || start >= list.size()) return {};
    const auto first = list.begin() + static_cast<ptrdiff_t>(start);
    return {first, first + static_cast<ptrdiff_t>(std::min(perPage, list.size() - start))};
  }

  AUTHORED(std::string, displayTypeStepFormatStr, "{0} / {1}周目");
  AUTHORED(std::string, displayTypeInfiniteStepFormatStr, "{0}周目");
  AUTHORED(std::string, displayTypeAfterLimitStepFormatStr, "{0}周目以降");

  int currentPage = 1, maxPageNum = 0, maxPerPage = 1;
  DisplayType displayType = DisplayType::Page;
};

// For rankings, whose pages come from the server.
class RankingPagerView : public PagerCounter<RankingPagerPrevArrowButton, RankingPagerNextArrowButton> {
 public:
  int CurrentPage() const { return currentPage; }
  int MaxPageNum() const { return maxPageNum; }
  void ViewPager(int page, int maxPage);

 private:
  int currentPage = 1, maxPageNum = 0;
};

}  // namespace Varek::View::Common

namespace Varek {
using EventHandler::Common::IPagerEventHandler;
using View::Common::CommonPagerParts;
using View::Common::RankingPagerView;
}  // namespace Varek
