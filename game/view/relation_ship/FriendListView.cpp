/*
 * Shows the player's lists of recommended, followed, following and blocked users, page by page.
 * SetData takes the server's answer, sorts it by the order kept for this kind of list, and hands
 * it to the pager, whose current page becomes rows in the scroll view. Changes to one player are
 * made in the whole list as well as in the row, so that turning pages shows them too. SetUI then
 * settles the title, the text for an empty list and the counter.
 */
#include "game/view/relation_ship/FriendListView.h"

#include <algorithm>

#include "game/global/language/LocalizationManager.h"
#include "game/view/common/Copies.h"
#include "game/view/common/button/ButtonAnimationTrigger.h"

namespace Varek::View::RelationShip {

using Card::ShowPart;
using Data::RelationShip::UserSortAscDescEnum;
using Model::RelationShip::RelationShipSort;
using enum RelationShipListButtonType;

namespace {

std::string Words(const char* text) { return LocalizationManager::LocalizeScript(text); }

// By UserSortElementEnum.
struct SortKey {
  const char* label;
  // All keys come as 64-bit numbers, dates as ticks, so that one sort serves them all.
  int64_t (*of)(const RelationShipModel& player);
};
using Player = RelationShipModel;
// SortList uses the enum's value as index, so the order here must follow the enum. Inserting a key
// in the middle would shift the ones after it.
constexpr SortKey sortKeys[] = {
    {"総合値", [](const Player& player) -> int64_t { return player.totalPower; }},
    {"物理攻撃", [](const Player& player) -> int64_t { return player.attackTotalAttack; }},
    {"物理防御", [](const Player& player) -> int64_t { return player.attackTotalDefence; }},
    {"魔法攻撃", [](const Player& player) -> int64_t { return player.magicTotalAttack; }},
    {"魔法防御", [](const Player& player) -> int64_t { return player.magicTotalDefence; }},
    {"ランク", [](const Player& player) -> int64_t { return player.level; }},
    {"ジョブレベル", [](const Player& player) -> int64_t { return player.characterLevel; }},
    {"ログイン期間", [](const Player& player) { return player.LastAccessTime().Ticks(); }},
    {"登録日", [](const Player& player) { return player.CreatedTime().Ticks(); }},
};

struct ListKind {
  RelationShipListButtonType list;
  const char *title, *nothing;
  // Index into relationShipValueTextList. Lists with the same number share a counter, such as the
  // followers and their deletion.
  int counter;
};
constexpr ListKind listKinds[] = {
    {RecommendListButton, "オススメ検索", "お勧めフレンドがありません", 0},
    {FollowListButton, "フォローリスト", "フォローは登録されていません", 0},
    {FollowedListButton, "フォロワーリスト", "フォロワーは登録されていません", 1},
    {FollowedListDeleteButton, "フォロワー削除", "フォロワーは登録されていません", 1},
    {BlockListButton, "ブラックリスト", "ブラックリストは登録されていません", 2},
};
// Null for a kind without an entry; the callers then leave title and counter as they are.
const ListKind* KindOf(RelationShipListButtonType list) {
  const auto found = std::ranges::find(listKinds, list, &ListKind::list);
  return found == std::end(listKinds) ? nullptr : found;
}

}  // namespace

// --- The rows

void FriendListScrollView::SetFriendListScrollView(const RelationShipModels& page, RelationShipListButtonType list,
                                                   float offset) {
  DestroyCopies(rows);
  for (const auto& player : page) {
    // A player without a character gets no row, so there can be fewer rows than players on the
    // page.
    if (player.characterMstId < 1) continue;
    rows.push_back(AddCopy(Ref<FriendUserList>(rowTemplate), Content().Get()));
    rows.back()->SetData(player);
    rows.back()->SetUI(list);
  }
  // A scroll still waiting for its frame would otherwise move the new rows to the old offset.
  scrolling.Stop();
  scrolling = StartTask(ScrollTo(offset));
}

// The content has its height a frame later.
Routine FriendListScrollView::ScrollTo(float offset) {
  co_await NextFrame();
  StopMovement();
  Content()->GetTransform().SetAnchoredPosition({0, offset});
}

void FriendListScrollView::SwitchListStatus() {
  for (const auto& row : rows) row->SwitchStatusView();
}

float FriendListScrollView::AnchoredPosition() const { return Content()->GetTransform().AnchoredPosition().y; }

// --- The list

void FriendListView::OnCreate() {
  if (statusChangeButton) statusChangeButton->onClick.Add({this, &FriendListView::OnStatusChangeButtonClicked});
}

// The order counts: the kind is set before SortList reads it, and the list is sorted before the
// pager cuts it into pages.
void FriendListView::SetData(RelationShipListButtonType list, float offset, int currentPage,
                             const Net::Http::RelationShip::RelationshipDataRes& answer) {
  buttonType = list;
  relationshipModelList = Model::RelationShip::RelationShipModelFactory::CreateModelList(answer.relationshipDataList);
  relationshipNum = answer.relationshipNum;
  relationshipMaxNum = answer.relationshipMaxNum;
  SortList();
  commonPagerParts->InitPager(maxPerPage, relationshipModelList, currentPage);
  Show(commonPagerParts->RefreshPager(relationshipModelList), offset);  // the page may have gone with its last player
}

void FriendListView::Show(const RelationShipModels& page, float offset) {
  friendListScrollView->SetFriendListScrollView(page, buttonType, offset);
}

void FriendListView::SortList() {
  const auto order = RelationShipSort::Get(buttonType);
  RelationShipSort::Set(buttonType, order);  // the default, too, is kept from the first visit on
  // As an unsigned number, a negative value also falls beyond the table and counts as unknown.
  const auto element = static_cast<size_t>(order.sortElement);
  const bool isKnown = element < std::size(sortKeys), isDescending = order.sortAscDesc == UserSortAscDescEnum::Desc;
  // Sorted upwards here and turned round below if need be. Totals of A 5, B 5, C 9 give A, B, C,
  // and descending C, B, A, so equal players change places too. An unknown key leaves the order
  // received, which descending still reverses.
  if (isKnown) std::ranges::stable_sort(relationshipModelList, {}, sortKeys[element].of);
  if (isDescending) std::ranges::reverse(relationshipModelList);
  const std::string text = (isKnown ? Words(sortKeys[element].label) : "") + " - " + (isDescending ? "▼" : "▲");
  sortText->SetText(text);
  if (sortTypeText) sortTypeText->SetText(text);
}

void FriendListView::SetUI() {
  const bool isEmpty = relationshipModelList.empty();
  ShowPart(notingTextObj, isEmpty);
  ShowPart(friendListScrollView, !isEmpty);
  // The button is optional, as not every layout has one. Its animation is switched off with it, so
  // that it does not move under a tap without effect.
  if (statusChangeButton && isEmpty) {
    statusChangeButton->SetInteractable(false);
    if (const auto animation = statusChangeButton->GetComponent<ButtonAnimationTrigger>()) animation->SetEnabled(false);
  }
  if (const auto* kind = KindOf(buttonType)) {
    titleText->SetText(Words(kind->title));
    notingTextObj->SetText(Words(kind->nothing));
  }
  UpdateRelationshipNumValue();
}

void FriendListView::UpdateRelationshipNumValue() {
  if (const auto* kind = KindOf(buttonType)) SwitchRelationshipNumObj(kind->counter);
}

void FriendListView::SwitchRelationshipNumObj(int index) {
  for (int i = 0; const auto& counter : relationShipValueTextList) {
    ShowPart(counter, i == index);
    // Compares first and counts on afterwards, so i is the index of this counter throughout. With
    // 12 of 50 the text is "12/50".
    if (i++ == index) counter->SetText(fmt::format("{}/{}", relationshipNum, relationshipMaxNum));
  }
}

void FriendListView::GoToPrevPage() {
  // Pages count from 1, so on the first there is nothing before it and the rows are not rebuilt.
  if (CurrentPage() <= 1) return;
  Show(commonPagerParts->OnSetCommonPagerPrevArrowButton(relationshipModelList));
}

void FriendListView::GoToNextPage() {
  if (CurrentPage() >= commonPagerParts->MaxPageNum()) return;
  Show(commonPagerParts->OnSetCommonPagerNextArrowButton(relationshipModelList));
}

// Takes a player out of the list after the server's side is done with, lowers the count and draws
// the page anew. SetUI comes last, since the list may have become empty.
void FriendListView::RemoveTargetList(const Ref<FriendUserList>& row) {
  relationshipNum--;
  // The id is copied into the lambda, so the comparison does not depend on the row while the list
  // is changing.
  std::erase_if(relationshipModelList, [userId = row->GetRelationshipModel().userId](const RelationShipModel& player) {
    return player.userId == userId;
  });
  UpdateRelationshipNumValue();
  RefreshScrollView();
  SetUI();
}

void FriendListView::UpdateTargetList(const Ref<FriendUserList>& row, const RelationShipModel& newModel) {
  // Among the recommended, a changed relation means a follow begun or ended, so the count moves.
  // In the other lists it is left alone here.
  if (buttonType == RecommendListButton) {
    relationshipNum += FollowChangeOf(newModel.Relationship());
    UpdateRelationshipNumValue();
  }
  // The list holds its own copy of the player. Changing the row alone would bring the old state
  // back on the next turn of a page.
  ReplacePlayer(relationshipModelList, newModel);
  row->SetData(newModel);
  row->SetUI(buttonType);
}

// How the number of follows changes with the new relation. From 12, Follow or Friend gives 13,
// Block leaves 12, and None gives 11. Followed counts as a loss as well, since only the other
// side's follow remains.
int FollowChangeOf(RelationShipStatusEnum newRelation) {
  switch (newRelation) {
    case RelationShipStatusEnum::Follow:
    case RelationShipStatusEnum::Friend: return 1;
    case RelationShipStatusEnum::Block: return 0;
    case RelationShipStatusEnum::Followed:
    case RelationShipStatusEnum::None: break;
  }
  return -1;
}

void ReplacePlayer(RelationShipModels& players, const RelationShipModel& newModel) {
  // Replaces the first player with this id; if there is none, the list stays as it is and nothing
  // is added.
  const auto player = std::ranges::find(players, newModel.userId, &RelationShipModel::userId);
  if (player != players.end()) *player = newModel;
}

}  // namespace Varek::View::RelationShip
