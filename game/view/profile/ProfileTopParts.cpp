/*
 * Fills the profile page, for the player's own profile or someone else's. SetData stores the
 * profile, decides whose it is and sets the visible side; SetUI then writes that side's contents
 * and loads the flag. Side picks the matching parts for both, so SetData must come first. Guild,
 * chat, follow and block buttons follow from the profile, the relationship and the player's own
 * guild.
 */
#include "game/view/profile/ProfileTopParts.h"

#include "common/core/SoundEventTrigger.h"
#include "game/asset_bundle/flag/FlagAssetLoader.h"
#include "game/global/language/TextKey.h"
#include "game/model/common/ObjectModel.h"
#include "game/model/guild/GuildModel.h"
#include "game/model/tutorial/MiniTutorialModel.h"
#include "game/model/user/UserModel.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::Profile {

using Card::ShowPart;
using enum RelationShipStatusEnum;

namespace {

constexpr TextKey winText{20175}, lossText{20176}, defaultComment{20080};

std::string Words(const char* text) { return LocalizationManager::LocalizeScript(text); }

}  // namespace

void GvgHistoryParts::SetGvgHistoryView(int wins, int losses) {
  // 3 wins and 1 loss give "3", the word for wins, "1", the word for losses, with no spaces added
  // here.
  gvgHistoryValueText->SetText(fmt::format("{}{}{}{}", wins, winText(), losses, lossText()));
}

std::string UserTitleSelect::userTitleNoSelectStr() { return Words("称号が設定されていません"); }

void UserTitleSelect::SetUI(const Model::User::UserTitleMstModel& title, bool isSelf, bool hasTitle) {
  // Without a title record nothing changes, including what is visible.
  if (!title) return;
  const auto& worn = *userTitleSelectParts;
  // The picture is built just for a worn title, since the part that holds it is hidden otherwise.
  if (hasTitle) {
    worn.objectPartView->SetData(static_cast<int>(ObjectType::typeUserTitle), title->userTitleMstId, 0);
    worn.objectPartView->Instantiate(ObjectPartView::ObjectImageSize::S);
  }
  worn.userTitleNameValueText->SetText(title->name);
  // The longer description is for the owner; on other profiles it is emptied.
  worn.userTitleNameDescriptionText->SetText(isSelf ? title->detail : "");
  userTitleNoSelectText->SetText(userTitleNoSelectStr());
  // Shows either the worn title or the notice that none is set.
  ShowPart(userTitleSelectParts, hasTitle);
  ShowPart(userTitleNoSelectText, !hasTitle);
  if (userSettingButton) ShowPart(userSettingButton, isSelf);
}

void ProfileSideParts::SetData(const ProfileModel& profile, bool isSelf) const {
  status->SetData(profile);
  userNameValueText->SetText(profile.userName);
  // An empty comment is replaced by a standard text on the page; the profile itself isn't changed.
  commentValueText->SetText(profile.comment.empty() ? defaultComment() : std::string(profile.comment));
  copyIdValueText->SetText(std::to_string(profile.playerId));
  const auto title = Model::User::UserTitleMstModelRepository::GetByUserTitleMstId(profile.currentUserTitleMstId);
  // An id above 0 means that a title is worn.
  userTitleSelect->SetUI(title, isSelf, title->userTitleMstId > 0);
}

// Depends on isSelfProfile, which SetData sets.
const ProfileSideParts& ProfileTopParts::Side() const {
  if (isSelfProfile) return *selfParts;
  return *othersParts;
}

void ProfileTopParts::SetData(Ptr<ProfileModel> profile) {
  profileModel = std::move(profile);
  // Comparing player ids decides which side the rest of the class works on.
  isSelfProfile = UserModelRepository::GetOwn()->playerId == profileModel->playerId;
  SwitchViewParts();
}

void ProfileTopParts::SwitchViewParts() {
  ShowPart(selfParts, isSelfProfile);
  ShowPart(othersParts, !isSelfProfile);
  const auto relation = profileModel->Relationship();
  // True offers "follow", false offers "unfollow". Follow and Friend both count as following
  // already.
  SwitchFollowButton(relation != Follow && relation != Friend);
  SwitchBlockButton(relation != Block);
}

void ProfileTopParts::SetUI() {
  titleText->SetText(Words("プロフィール"));
  Side().SetData(*profileModel, isSelfProfile);
  // Has to follow Side().SetData, which stores the weapon that this call shows.
  SetWeaponData();
  if (isSelfProfile)
    ShowSelf();
  else
    ShowOther();
  countryCode = profileModel->numericCountryCode;
  // The load may finish late, so it carries the code it began with. If it began with code 1 and
  // SetUserFlagImage has since set 2, the flag for 1 is dropped.
  flagLoad.Start(this, FlagAssetLoader::LoadFlagData(countryCode), [this, code = countryCode](const SpritePtr& flag) {
    if (code == countryCode) SetUserFlagImage(code, flag);  // else another was chosen meanwhile
  });
}

void ProfileTopParts::ShowSelf() {
  // Until guilds are released to this player, the button says so in its label, and the flag goes
  // along to the click handler.
  const bool isReleased = UserMiniTutorialDataModelRepository::GetMiniTutorialModel().HasGuildReleased();
  selfParts->gvgHistoryParts->SetGvgHistoryView(profileModel->gvgWin, profileModel->gvgLose);
  selfParts->guildButton->SetLabel(Words(isReleased ? "所属ギルド" : "ギルド未開放"));
  selfParts->guildButton->SetData(profileModel->guildDataId, isReleased,
                                  GuildModelRepository::GetOwn()->IsAffiliation());
}

void ProfileTopParts::ShowOther() {
  const bool isAvailable = profileModel->isGuildAvailable, isInGuild = profileModel->isJoinGuild,
             isOwnGuildJoined = GuildModelRepository::GetOwn()->IsAffiliation();
  othersParts->guildButton->SetData(profileModel->guildDataId, isAvailable, isInGuild);
  // Can be pressed when guilds are available to the other player and they are in one.
  othersParts->guildButton->SetInteractable(isAvailable && isInGuild);
  const auto& invitation = *othersParts->guildInvitationButton;
  othersParts->guildInvitationButton->isGuildAvailable = isAvailable;
  othersParts->guildInvitationButton->isSelfGuildJoined = isOwnGuildJoined;
  // An invitation needs two things: guilds available to the other player, and the player's own
  // membership in a guild.
  othersParts->guildInvitationButton->SetInteractable(invitation.isGuildAvailable && invitation.isSelfGuildJoined);
  SwitchOnChatButton(profileModel->Relationship());
}

void ProfileTopParts::SetWeaponData() {
  // The sound plays when the figure was switched, not when the weapon was already up.
  if (Side().status->SetWeaponData()) SoundEventTrigger::Play(CommonSeType::SeButtonClick);
}

void ProfileTopParts::SetNightmareData() {
  if (Side().status->SetNightmareData()) SoundEventTrigger::Play(CommonSeType::SeButtonClick);
}

void ProfileTopParts::SwitchFollowButton(bool isFollow) {
  ShowPart(othersParts->followButton, isFollow);
  ShowPart(othersParts->unFollowButton, !isFollow);
}

// True offers "block", false offers "unblock".
void ProfileTopParts::SwitchBlockButton(bool isBlock) {
  ShowPart(othersParts->blockButton, isBlock);
  ShowPart(othersParts->unBlockButton, !isBlock);
}

void ProfileTopParts::SwitchOnChatButton(RelationShipStatusEnum relation) {
  // A block from either side stops the chat: the player's own relation and the other player's are
  // both checked.
  const bool canChat = relation != Block && profileModel->TargetRelationship() != Block;
  othersParts->chatButton->canClick = canChat;
  othersParts->chatButton->SetInteractable(canChat);
}

void ProfileTopParts::SetUserFlagImage(int code, const SpritePtr& flag) {
  // Set before the flag is shown, so that a load still running for another code is ignored when it
  // ends.
  countryCode = code;
  Side().flagImage->Show(code, flag);
}

}  // namespace Varek::View::Profile
