/*
 * Fills one row of a player list from a relation model and decides which icon and which button the
 * row offers. SetData stores the model and gives the row to the buttons; SetUI then draws from
 * that stored model, so SetData has to come first. Icon and button are chosen as enum values and
 * travel on as plain numbers, which pick one element by its position.
 */
#include "game/view/relation_ship/FriendUserList.h"

#include "engine/core/Log.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/util/PlayerText.h"

namespace Varek::View::RelationShip {

using Card::ShowPart;
using enum RelationShipStatusEnum;

// All four buttons get the row, whichever of them is shown, because the choice is made later in
// SetUI.
void FriendUserList::SetData(const RelationShipModel& model) {
  relationshipModel = model;
  const Row self(this);
  registConfirmButton->SetData(self);
  releaseConfirmButton->SetData(self);
  blockReleaseConfirmButton->SetData(self);
  deleteConfirmButton->SetData(self);
}

void FriendUserList::SetUI(RelationShipListButtonType list) {
  const auto& player = relationshipModel;
  SetJobParts(player);
  SetFriendUserListView(player.name, player.level, static_cast<int>(SetRelationshipIcon(player.Relationship())),
                        static_cast<int>(SetRelationshipButton(list, player.Relationship())));
  SetFriendUserStatusView(player.totalPower, player.recentLoginTime, player.attackTotalAttack,
                          player.attackTotalDefence, player.magicTotalAttack, player.magicTotalDefence);
}

void FriendUserList::SetJobParts(const RelationShipModel& model) {
  // Without a character the portrait keeps what it showed before; SetUI still goes on to the name
  // and the stats.
  if (model.characterMstId < 1) return Log::Debug("{}さんのCharacterMstId <= 0ですけど、大丈夫です？", model.userId);
  characterParts->InitializeForList(
      CharacterModelFactory::CreateByData(model.userId, model.characterMstId, model.characterLevel), true);
}

FriendUserList::RelationShipIconEnum FriendUserList::SetRelationshipIcon(RelationShipStatusEnum relation) {
  switch (relation) {
    case Follow: return RelationShipIconEnum::FollowIcon;
    case Followed: return RelationShipIconEnum::FollowedIcon;
    case Friend: return RelationShipIconEnum::FriendIcon;
    case Block:
    case None: break;
  }
  return RelationShipIconEnum::NoneIcon;
}

// A Friend gets ReleaseButton in every kind of list, since that test comes before the switch.
// Otherwise the list decides: a Followed player gets RegistButton in the followed list but
// DeleteButton in its delete variant.
FriendUserList::RelationShipButtonEnum FriendUserList::SetRelationshipButton(RelationShipListButtonType list,
                                                                             RelationShipStatusEnum relation) {
  using enum RelationShipListButtonType;
  using enum RelationShipButtonEnum;
  if (relation == Friend) return ReleaseButton;
  switch (list) {
    case FriendPassInputButton:
    case PlayerIdInputButton:
    // These lists may hold players of different relations, so the relation is asked as well.
    case RecommendListButton: return relation == Follow ? ReleaseButton : RegistButton;
    case FollowListButton: return ReleaseButton;
    case FollowedListDeleteButton: return DeleteButton;
    case BlockListButton: return BlockListRelaseButton;
    case FollowedListButton: break;
  }
  return RegistButton;
}

void FriendUserList::SetFriendUserListView(const std::string& name, int rank, int icon, int button) {
  // A rank below 1 leaves the name, the icon and the buttons as they were.
  if (icon < 0 || button < 0 || rank < 1) return Log::Debug("{}", Card::noSuchValue);
  constexpr int rankText = 19597;
  friendUserNameValueText->SetText(WithoutEffect(name));
  friendUserRankValueText->SetText(LocalizationManager::LocalizeBoot(rankText).value_or("") + "." +
                                   std::to_string(rank));
  // Shows the one element whose position equals the number and hides the others: icon 1 shows the
  // second, FollowIcon.
  for (int i = 0; const auto& image : friendIconImageList) ShowPart(image, i++ == icon);
  const Ref<Component> buttons[] = {registConfirmButton, releaseConfirmButton, blockReleaseConfirmButton,
                                    deleteConfirmButton};  // by RelationShipButtonEnum
  for (int i = 0; const auto& each : buttons) ShowPart(each, i++ == button);
}

// Fills both panels, the hidden one too, so that SwitchStatusView needs no data.
void FriendUserList::SetFriendUserStatusView(int totalPower, const std::string& recentLogin, int attack, int defence,
                                             int magicAttack, int magicDefence) {
  statusView->totalPower->SetValue(totalPower);
  statusView->loginValueText->SetText(recentLogin);
  statusDetailView->attack->SetValue(attack);
  statusDetailView->defence->SetValue(defence);
  statusDetailView->magicAttack->SetValue(magicAttack);
  statusDetailView->magicDefence->SetValue(magicDefence);
}

void FriendUserList::SwitchStatusView() {
  // Each panel flips its own state, so the two alternate as long as they start out opposite.
  for (const Ref<Component>& panel : {Ref<Component>(statusView), Ref<Component>(statusDetailView)})
    ShowPart(panel, !Card::IsPartShown(panel));
}

}  // namespace Varek::View::RelationShip
