#pragma once
#include "game/view/bbs/BbsThreadRows.h"

namespace Varek::View::Bbs::ThreadList {

// Leads to the threads of a category, or to those that the player has marked.
class BbsTabView : public BaseButton<IBbsThreadTabEventHandler> {
 public:
  BbsTabViewType GetBbsTabViewType() const { return bbsTabViewType; }
  bool IsOn() const { return chosenImage->GetObject().IsActiveSelf(); }
  void SetOn(bool isOn) { chosenImage->GetObject().SetActive(isOn); }

 private:
  void Execute(IBbsThreadTabEventHandler& controller) override;

  AUTHORED(BbsTabViewType, bbsTabViewType, BbsTabViewType::Undefined);
  WIRED(Image, chosenImage);
  WIRED(Text, labelText);
};

// What stands around the threads.
class BbsListFrame : public Component {
 public:
  WIRED_LIST(BbsTabView, tabViewList, 0);
  WIRED(Text, noDataText);
  WIRED(BbsPagerParts, pagerParts);
};
class BbsOlderListFrame : public BbsListFrame {
 public:
  WIRED(BbsThreadScroller, scroller);
};
class BbsGuildListFrame : public BbsListFrame {
 public:
  WIRED(BbsThreadScrollerNew, scroller);
};

// A page of a tab's threads: those of the guilds' board while that is open, else those of the older one.
//
//   mainView->SetPage(lastPage, page);
//   mainView->Reload(BbsTabViewType::GuildRecruit, 20, 40);  // from the local table
class BbsThreadListMainViewFacade : public Component {
 public:
  static bool IsBoardOfGuilds();

  void SetActiveMainView();
  void SetPage(int max, int current) { Frame().pagerParts->SetPage(max, current); }
  // The threads from min up to max, in the tab's order.
  void Reload(BbsTabViewType type, int min, int max);
  void ShowNoDataText(bool isActive);
  ListView& List() const;
  void SetTabViewType(BbsTabViewType type);
  BbsTabViewType GetTabViewType() const;
  void SetGuildDataModel(Ptr<GuildModel> guild) { guildOwnModel = std::move(guild); }

  // None when the thread isn't in sight.
  Ref<BbsThreadListItemView> GetListItemByThreadId(int id) const { return frontParts->scroller->RowOf(id); }
  Ref<BbsThreadListItemViewNew> GetListItemByThreadIdNew(int id) const { return frontPartsNew->scroller->RowOf(id); }

 private:
  const BbsListFrame& Frame() const;
  static std::vector<BbsThreadModel> ThreadsOf(BbsTabViewType type);

  WIRED(BbsOlderListFrame, frontParts);
  WIRED(BbsGuildListFrame, frontPartsNew);
  Ptr<GuildModel> guildOwnModel;
};

}  // namespace Varek::View::Bbs::ThreadList

namespace Varek {
using View::Bbs::ThreadList::BbsThreadListMainViewFacade;
}
