/*
 * Shows a tab's threads one page at a time on one of two frames, the guilds' board or the older
 * one. Frame, List and Reload ask IsBoardOfGuilds afresh on each call, so SetActiveMainView has to
 * be called again if the answer changes, or updates go to the hidden frame. Reload collects and
 * orders the threads, cuts out the page and sets the notice for an empty tab.
 */
#include "game/view/bbs/BbsThreadListMainViewFacade.h"

#include <algorithm>

#include "game/global/ContentsBlocker.h"
#include "game/global/language/TextKey.h"

namespace Varek::View::Bbs::ThreadList {

void BbsTabView::Execute(IBbsThreadTabEventHandler& controller) {
  if (bbsTabViewType == BbsTabViewType::Favorite) return controller.OnClickFavoriteTab(true);
  controller.OnClickCategoryTab(bbsTabViewType, true);
}

bool BbsThreadListMainViewFacade::IsBoardOfGuilds() {
  return ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockBbsRepair);
}

const BbsListFrame& BbsThreadListMainViewFacade::Frame() const {
  if (IsBoardOfGuilds()) return *frontPartsNew;
  return *frontParts;
}

ListView& BbsThreadListMainViewFacade::List() const {
  if (IsBoardOfGuilds()) return *frontPartsNew->scroller;
  return *frontParts->scroller;
}

void BbsThreadListMainViewFacade::SetActiveMainView() {
  frontPartsNew->GetObject().SetActive(IsBoardOfGuilds());
  frontParts->GetObject().SetActive(!IsBoardOfGuilds());
}

// Threads of guilds come newest first, whatever has been answered since.
std::vector<BbsThreadModel> BbsThreadListMainViewFacade::ThreadsOf(BbsTabViewType type) {
  using enum BbsTabViewType;
  std::vector<BbsThreadModel> threads;
  switch (type) {
    case Strategy:
    case Recruitment:
    case Etc:
      // The cast relies on these tabs having the same values as the thread categories.
      threads = BbsThreadRepository::FindByCategory(static_cast<int>(type));
      std::ranges::stable_sort(threads, std::greater(), &BbsThreadModel::UpdatedTime);
      break;
    case GuildRecruit:
    case GuildJoin:
      threads = BbsThreadRepository::FindByCategory(static_cast<int>(type));
      // No date is compared here: turning the list round relies on the repository giving the
      // oldest first.
      std::ranges::reverse(threads);
      break;
    case Favorite:
      threads = BbsThreadRepository::FindByFavorite();
      std::ranges::stable_sort(threads, std::greater(), &BbsThreadModel::FavoriteCreatedTime);
      break;
    case Undefined:
    case Reserved: break;
  }
  return threads;
}

void BbsThreadListMainViewFacade::Reload(BbsTabViewType type, int min, int max) {
  const auto all = ThreadsOf(type);
  // With 45 threads, 40 to 60 gives the last five, and a min past the end gives an empty page.
  const auto at = [&](int place) { return all.begin() + std::clamp<ptrdiff_t>(place, 0, std::ssize(all)); };
  std::vector<BbsThreadModel> page(at(min), at(std::max(min, max)));
  if (IsBoardOfGuilds()) {
    // The guild has to be set by SetGuildDataModel before this, since the rows work with the
    // pointer handed over here.
    frontPartsNew->scroller->ShowThreads(std::move(page), guildOwnModel);
  } else {
    frontParts->scroller->ShowThreads(std::move(page));
  }
  ShowNoDataText(max == 0);
}

void BbsThreadListMainViewFacade::ShowNoDataText(bool isActive) {
  constexpr TextKey noThreads{51779}, noData{19730};
  Frame().noDataText->SetText((IsBoardOfGuilds() ? noThreads : noData)());
  Frame().noDataText->GetObject().SetActive(isActive);
}

void BbsThreadListMainViewFacade::SetTabViewType(BbsTabViewType type) {
  // A type that has no tab in this frame turns them all off, and GetTabViewType then falls back to
  // the board's default.
  for (const auto& tab : Frame().tabViewList) tab->SetOn(tab->GetBbsTabViewType() == type);
}

BbsTabViewType BbsThreadListMainViewFacade::GetTabViewType() const {
  for (const auto& tab : Frame().tabViewList)
    if (tab->IsOn()) return tab->GetBbsTabViewType();
  return IsBoardOfGuilds() ? BbsTabViewType::GuildRecruit : BbsTabViewType::Recruitment;
}

}  // namespace Varek::View::Bbs::ThreadList
