#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/net/relation_ship/RelationShipApi.h"
#include "game/view/common/scroll/CommonPagerParts.h"
#include "game/view/relation_ship/FriendUserList.h"

namespace Varek::View::RelationShip {

using RelationShipModels = std::vector<RelationShipModel>;

// The rows of one page. Players without a job have none.
class FriendListScrollView : public ScrollView {
 public:
  void SetFriendListScrollView(const RelationShipModels& page, RelationShipListButtonType list, float offset);
  void SwitchListStatus();         // shows all stats, or the total power
  float AnchoredPosition() const;  // how far the player has scrolled

 private:
  Routine ScrollTo(float offset);

  WIRED_TEMPLATE(FriendUserList, rowTemplate);
  std::vector<Ref<FriendUserList>> rows;
  TaskHandle scrolling;
};

// A list of players, sorted as the player likes it, 20 to a page.
class FriendListView : public Component {
 public:
  static constexpr int maxPerPage = 20;

  void SetData(RelationShipListButtonType list, float offset, int currentPage,
               const Net::Http::RelationShip::RelationshipDataRes& answer);
  void SortList();
  void SetUI();
  void UpdateRelationshipNumValue();
  void SwitchRelationshipNumObj(int index);
  void RefreshScrollView() { Show(commonPagerParts->RefreshPager(relationshipModelList)); }
  void GoToPrevPage();
  void GoToNextPage();
  void RemoveTargetList(const Ref<FriendUserList>& row);
  void UpdateTargetList(const Ref<FriendUserList>& row, const RelationShipModel& newModel);
  void OnStatusChangeButtonClicked() { friendListScrollView->SwitchListStatus(); }

  float AnchoredPosition() const { return friendListScrollView->AnchoredPosition(); }
  int CurrentPage() const { return commonPagerParts->CurrentPage(); }

  WIRED(Button, sortButton);

 protected:
  void OnCreate() override;

 private:
  void Show(const RelationShipModels& page, float offset = 0);

  WIRED(Text, titleText);
  WIRED_LIST(Text, relationShipValueTextList, 3);  // follows, followers, blocks
  WIRED(Text, sortText);
  WIRED_OPTIONAL(Text, sortTypeText);
  WIRED_OPTIONAL(Button, statusChangeButton);
  WIRED(Text, notingTextObj);
  WIRED(FriendListScrollView, friendListScrollView);
  WIRED(CommonPagerParts, commonPagerParts);

  RelationShipListButtonType buttonType{};
  RelationShipModels relationshipModelList;  // all pages
  int relationshipNum{}, relationshipMaxNum{};
};

// How the player's number of follows changes when a relation has become this one.
int FollowChangeOf(RelationShipStatusEnum newRelation);
// Puts the new model in the place of the player's old one.
void ReplacePlayer(RelationShipModels& players, const RelationShipModel& newModel);

}  // namespace Varek::View::RelationShip

namespace Varek {
using View::RelationShip::FriendListScrollView;
using View::RelationShip::FriendListView;
}  // namespace Varek
