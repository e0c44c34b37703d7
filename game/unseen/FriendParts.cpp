// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/FriendParts.h"

#include "engine/core/Log.h"
#include "engine/ui/looks/SpriteSource.h"
#include "framework/http/util/ServerTime.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/relation_ship/RelationShipTypes.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::Friend {

using Card::ShowPart;

// Fills small friend views from values that are handed in: a count out of a fixed maximum, a
// pager, the rows of a list, the stats of one player and the arrows between two. Each setter
// writes straight into the wired texts, images and buttons; only the pager keeps numbers of its
// own, which its arrows read at the next press. A count below 1 is logged, and the text stays as
// it was.
template <int most, int first>
void FriendCountParts<most, first>::SetCount(int count) {
  if (count < 1) return Log::Error("画像が存在しない");
  valueText->SetText(fmt::format("{}/{}", count, most));
}
// The body of SetCount stands here and not in the header, so each pair of numbers that a class in
// the header derives from needs its own instantiation; without it the program does not link.
template class FriendCountParts<100, 99>;
template class FriendCountParts<150, 99>;
template class FriendCountParts<50, 49>;

void FriendPagerParts::OnCreate() {
  // The arrows clamp and SetFriendPager does not. On page 1 of 5 this one writes 1/5 again, and on
  // page 5 the next arrow stays at 5/5.
  prevArrow->onClick.Add([this] { SetFriendPager(std::max(pagerNum - 1, 1), pagerMaxNum); });
  nextArrow->onClick.Add([this] { SetFriendPager(std::min(pagerNum + 1, pagerMaxNum), pagerMaxNum); });
}

void FriendPagerParts::SetFriendPager(int newPagerNum, int newPagerMaxNum) {
  pagerNum = newPagerNum;
  pagerMaxNum = newPagerMaxNum;
  friendPagerCountValueText->SetText(fmt::format("{}/{}", pagerNum, pagerMaxNum));
}

void FriendFollowViewForList::SetUI(const RelationShipDataRecord& relation, ListType listType) {
  // The login time is taken from Japanese time, so it must be in Japanese time as well for the
  // number of days to be right.
  const TimeSpan ago = ServerTime::JstNow() - relation.loginTime;
  totalPowerText->SetText(std::to_string(relation.totalPower));
  loginTime->SetText(std::to_string(ago.Days()) + LocalizationManager::LocalizeScript("日前"));
  // All five buttons get the id, also those that SetButton is about to hide, so a later SetButton
  // alone can change the kind of list without losing the player.
  friendDeleteButton->SetTargetId(relation.targetUserId);
  friendUnblockButton->SetTargetId(relation.targetUserId);
  friendDeleteFwerButton->SetTargetId(relation.targetUserId);
  friendAproveFwerButton->SetTargetId(relation.targetUserId);
  friendFollowButton->SetTargetId(relation.targetUserId);
  SetButton(listType);
}

void FriendFollowViewForList::SetButton(ListType listType) {
  ShowPart(friendDeleteButton, listType == ListType::FOLLOW);
  ShowPart(friendUnblockButton, listType == ListType::BLOCK);
  // A follower is the one kind with two buttons, to delete or to approve; the other kinds show one
  // each.
  ShowPart(friendDeleteFwerButton, listType == ListType::FOLLOWED);
  ShowPart(friendAproveFwerButton, listType == ListType::FOLLOWED);
  ShowPart(friendFollowButton, listType == ListType::NONE);
}

void FriendFollowViewForView::SetUI(const RelationShipDataRecord& relation) {
  attackPowerText->SetText(std::to_string(relation.attackTotalPower));
  defencePowerText->SetText(std::to_string(relation.defenceTotalPower));
  favoriteText->SetText(std::to_string(relation.favoriteKavriMember1));
}

void RelationshipParts::SetUI(const std::string& relationship) {
  const auto picture = [](const char* name) { return SpriteSource::Find(std::string("Image/Friend/") + name); };
  constexpr const char *icon = "FriendListFllowIcon001Image", *arrow1 = "FriendListFllowArrow001Image",
                       *arrow2 = "FriendListFllowArrow002Image";
  const auto relation = ParseRelationShip(relationship);
  const bool isFriend = relation == RelationShipStatusEnum::Friend;
  // A friend passes both this test and the next, and so fills both sides. The arrows are swapped
  // for a one-sided relation: the follow side has arrow1 for a friend but arrow2 for a mere
  // follow, and the followed side the reverse.
  if (isFriend || relation == RelationShipStatusEnum::Follow) {
    followPointImage->SetSprite(picture(icon));
    followArrowImage->SetSprite(picture(isFriend ? arrow1 : arrow2));
  }
  if (isFriend || relation == RelationShipStatusEnum::Followed) {
    followedPointImage->SetSprite(picture(icon));
    followedArrowImage->SetSprite(picture(isFriend ? arrow2 : arrow1));
  }
  if (relation == RelationShipStatusEnum::Block) blocked->SetActive(true);
}

}  // namespace Varek::View::Friend
