/*
 * Builds single views, fills them through their setters and checks the texts, the visible children
 * and, in places, the return values that result. Make puts a component on a fresh scene object, so
 * no view carries over what another test has set. TextOf and Shown read the result from named
 * child objects, which makes those names part of what is tested. The friend list test differs: it
 * calls a static function and builds no view.
 */
#include <gtest/gtest.h>

#include "game/unseen/CardStatusParts.h"
#include "game/unseen/FriendParts.h"
#include "game/unseen/ProfilePanels.h"
#include "game/unseen/ProfileSidePopups.h"
#include "game/view/friend/FriendPopups.h"
#include "game/view/relation_ship/FriendUserList.h"

// The parts that no screen of the game places today, and the rules of the rows that all lists share.
namespace Varek::View {
namespace {

template <class View>
Ref<View> Make() {
  return SceneObject::Create("view")->AddComponent<View>();
}
std::string TextOf(const Component& view, const std::string& part) {
  return view.GetObject().Child(part)->GetComponent<Text>()->GetText();
}
// The parts that are shown, a letter for each: "x.x".
std::string Shown(const Component& view, const std::vector<std::string>& parts) {
  // The letters follow the order of the parts asked for. IsActiveSelf asks about the part alone,
  // so a hidden parent does not change its letter.
  std::string shown;
  for (const auto& part : parts) shown += view.GetObject().Child(part)->IsActiveSelf() ? 'x' : '.';
  return shown;
}

TEST(ProfileParts, AFriendCanBeFollowedInTheContactPopup) {
  const auto popup = Make<Profile::ProfileContactPopupView>();
  // The letters stand for follow, delete, block and unblock, so ".xx." for FOLLOW hides the first
  // and the last button. An empty relation gets the same buttons as FRIEND and FOLLOWED.
  const std::pair<const char*, const char*> cases[] = {
      {"FOLLOW", ".xx."}, {"BLOCK", "x..x"}, {"FRIEND", "x.x."}, {"FOLLOWED", "x.x."}, {"", "x.x."}};
  for (const auto& [relation, buttons] : cases) {
    ASSERT_TRUE(popup->SetData(Profile::ProfileContactPopupViewData{
        .relationshipDataModel = RelationShipDataRecord{.relationship = relation}}));
    EXPECT_EQ(Shown(*popup, {"followButton", "deleteButton", "blockButton", "unblockButton"}), buttons) << relation;
    EXPECT_EQ(Shown(*popup, {"nameChangeLogButton", "nameChangeLogOffButton"}), ".x");
  }
}

TEST(ProfileParts, WhatIsNotKnownOfAMemberLeavesWhatWasShown) {
  const auto member = Make<MemberLibrary::CardStatusParts>();
  member->SetnickNameValueText("Wick");
  member->SetnickNameValueText(std::nullopt);
  EXPECT_EQ(TextOf(*member, "nickNameValueText"), "Wick");
  // Only a missing value keeps the old text; an empty string is a value and clears it. For the
  // count below, 0 acts as the missing value, so the text still begins with 3.
  member->SetnickNameValueText("");
  EXPECT_EQ(TextOf(*member, "nickNameValueText"), "");
  member->SetAlbumButtonCountValue(3);
  member->SetAlbumButtonCountValue(0);
  EXPECT_EQ(TextOf(*member, "albumButtonCountValueText").front(), '3');
}

TEST(ProfileParts, OnlyAsManyFormerNamesShowAsThereAreRows) {
  const auto popup = Make<Profile::ProfileNameChangeLogPopupView>();
  Profile::NameChanges changes(7);
  for (int i = 0; auto& change : changes) change.toName = "name " + std::to_string(++i);
  ASSERT_TRUE(popup->SetData(Profile::ProfileNameChangeLogPopupViewData{changes}));
  // Rows count from 0 and the names from 1, so row 4 holds "name 5" of the seven.
  EXPECT_NE(TextOf(*popup, "nameChangeLogPartsList4/nameChangeLogText").find("name 5"), std::string::npos);
  EXPECT_EQ(Shown(*popup, {"profileNameChangeLogPopupText"}), ".");
  EXPECT_FALSE(popup->SetData({}));
}

TEST(ProfileParts, NumbersAreWrittenOut) {
  const auto status = Make<Profile::ProfileGvgStatusPopupView>();
  status->SetData(Profile::ProfileGvgStatusPopupViewData{
      .deckDataModel = {.totalAttack = 4000, .totalDefence = 300, .totalPower = 12000},
      .jobBonusModel = {.attackBonus = 1000, .defenceBonus = 20}});
  // The first number is totalPower as given, not attack plus defence, which would be 4,300. The
  // bracket adds both bonuses, 1000 + 20. The attack line groups its bonus but not its total.
  EXPECT_EQ(TextOf(*status, "gvgTotalStatusText"), "12,000 ( 1,020 )");
  EXPECT_EQ(TextOf(*status, "gvgAttackStatusText"), "4000 ( 1,000 )");

  const auto panel = Make<Profile::ProfileDataParts>();
  // An id is padded with zeros to nine digits and cut into groups of three.
  for (const auto& [id, text] : {std::pair(12'345'678, "012,345,678"), std::pair(123'456'789, "123,456,789")}) {
    Data::User::UserDataRecord row;
    row.playerId = id;
    panel->Initialize(UserModel(row, {}), {}, "Baker", 3);
    EXPECT_EQ(TextOf(*panel, "playerIdText"), text);
  }

  const auto pass = Make<Friend::FriendPassGeneratePopupParts>();
  pass->SetData(Friend::FriendPassGeneratePopupParts::InitData{42});
  EXPECT_EQ(TextOf(*pass, "friendPassValueText"), "00042");
}

TEST(FriendParts, ThePagerStaysWithinItsPages) {
  const auto pager = Make<Friend::FriendPagerParts>();
  pager->SetFriendPager(1, 2);
  // Calls the arrow's handler directly, without a pointer event, so the pager itself has to stop
  // at page 1 and at page 2.
  const auto tap = [&](const char* arrow) {
    pager->GetObject().Child(arrow)->GetComponent<Button>()->onClick();
    return TextOf(*pager, "friendPagerCountValueText");
  };
  EXPECT_EQ(tap("prevArrow"), "1/2");
  EXPECT_EQ(tap("nextArrow"), "2/2");
  EXPECT_EQ(tap("nextArrow"), "2/2");
}

TEST(FriendUserList, TheButtonFollowsFromTheListAndTheRelation) {
  using Row = FriendUserList;
  using enum Model::RelationShip::RelationShipListButtonType;
  // Each string holds the enumerator numbers of the buttons, in the order in which the loop below
  // goes through the relations. In FollowedListDeleteButton, for example, a friend gets 1 and the
  // other four relations get 3.
  const std::pair<RelationShip::RelationShipListButtonType, const char*> cases[] = {
      // friend, follow, followed, block, none
      {PlayerIdInputButton, "11000"}, {RecommendListButton, "11000"},      {FollowListButton, "11111"},
      {FollowedListButton, "10000"},  {FollowedListDeleteButton, "13333"}, {BlockListButton, "12222"}};
  for (const auto& [list, buttons] : cases) {
    std::string found;
    using enum RelationShipStatusEnum;
    for (const auto relation : {RelationShipStatusEnum::Friend, Follow, Followed, Block, None})
      found += std::to_string(static_cast<int>(Row::SetRelationshipButton(list, relation)));
    EXPECT_EQ(found, buttons) << static_cast<int>(list);
  }
}

}  // namespace
}  // namespace Varek::View
