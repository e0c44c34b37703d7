/*
 * Runs the profile screen for one player, either the user or somebody else. Open fetches the
 * user's own data, then the profile to show, and keeps it in profileModel, from which most button
 * handlers take their ids, names and relation. A new name or comment goes from its popup through a
 * word check to the server, and the screen changes only after a successful answer. Following and
 * blocking work alike: the RelationShip helpers get a callback that switches the buttons and tells
 * the player. Initialize has to come before Open, which reads userId to choose the profile.
 */
#include "game/controller/profile/ProfileTopController.h"

#include "engine/device/Device.h"
#include "game/config/profile/ProfileConfig.h"
#include "game/controller/common/WordCheck.h"
#include "game/controller/common/screen/ScreenActions.h"
#include "game/controller/guild/GuildControllerApiExtension.h"
#include "game/controller/guild/GuildControllerExtension.h"
#include "game/controller/relation_ship/RelationShipFlow.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/profile/UserTitleSelectInitialData.h"
#include "game/global/InputFilter.h"
#include "game/global/language/TextKey.h"
#include "game/model/tutorial/MiniTutorialModel.h"
#include "game/model/user/UserModel.h"
#include "game/net/profile/ProfileApi.h"
#include "game/util/PlayerText.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/profile/ProfileEditPopups.h"

namespace Varek::Controller::Profile {

// Other screens reach this one by that name, as the title screen does when it hands over to
// "ProfileTop".
SCENE("ProfileTop", ProfileTopController);

using namespace Net::Http::Profile;
using RelationShip::AskAboutRelation;

namespace {

constexpr const char* chatPopupName = "NormalChatTopPopup";
constexpr TextKey isGuildMasterText{51084};

std::string Words(const char* text) { return LocalizationManager::LocalizeScript(text); }

// The text is taken by value because the coroutine may still be waiting when the caller's string
// is gone. After a refusal onSuccess is simply dropped, so callers can't count on being called
// back.
Routine GoOnWhenPublishable(std::string text, Callback<> onSuccess) {
  if (co_await Common::MayPublish(std::move(text))) onSuccess();
}

}  // namespace

// --- The screen

void ProfileTopController::Initialize(const BaseInitialData& data) {
  // Data of another type leaves userId at 0, and Open then puts the player's own id there.
  if (const auto* initial = data.As<InitialData>()) userId = initial->userId;
}

void ProfileTopController::OnStart() {
  // Both sides have a copy button, so it is wired through their common base. The casts give the
  // two pointers the one type that the braced list needs.
  for (const View::Profile::ProfileSideParts* side :
       {static_cast<const View::Profile::ProfileSideParts*>(profileTopParts->selfParts.Get()),
        static_cast<const View::Profile::ProfileSideParts*>(profileTopParts->othersParts.Get())})
    side->playerIdCopyButton->onClick.Add({this, &ProfileTopController::OnPlayerIdCopyButtonClicked});
  const auto& self = *profileTopParts->selfParts;
  self.userNameButton->onClick.Add({this, &ProfileTopController::OnUserNamePopupButtonClecked});
  self.userCommentButton->onClick.Add({this, &ProfileTopController::OnUserCommentPopupButtonClecked});
  const auto& others = *profileTopParts->othersParts;
  others.followButton->onClick.Add({this, &ProfileTopController::OnFollowButtonClicked});
  others.blockButton->onClick.Add({this, &ProfileTopController::OnBlockButtonClicked});
  StartTask(Open());
}

// Each request can end the routine early. Its error handler then leads to Mypage, so the lines
// below can rely on both answers being there.
Routine ProfileTopController::Open() {
  IEventMask::Instance()->Show(MaskType::Transition);
  const auto own = co_await UserModelRepository::GetUserData(ErrorThenHome());
  if (!own) co_return;
  // With 0 here and an own id of 57, the request below asks for 57. A 12 that came with the
  // initial data stays 12.
  if (userId == 0) userId = own->userId;
  const auto answer = co_await ProfileApi::GetVarekTargetProfileData({userId}, {}, ErrorThenHome());
  if (!answer) co_return;
  profileModel = ProfileModelFactory::Create(*answer);
  profileTopParts->SetData(profileModel);
  profileTopParts->SetUI();
  profileTopParts->InitScrollSnapSelector();
  // The way in starts after the frame in which the parts were filled, not in the middle of it. It
  // is started by hand because IsAutoTransition says no.
  co_await EndOfFrame();
  StartTransitionInAnimation();
}

ApiErrors ProfileTopController::ErrorThenHome() {
  return ShowErrors([this] { OnTransitionSceneStart(SceneType::Mypage); });
}

// The chat popup is caught by its name and set up by the chat extension with the id and name of
// the profile's player. For it, data, callback and path are dropped. It reads profileModel, so
// Open must have loaded the profile.
void ProfileTopController::OnShowPopup(const std::string& pagePopupName, const BaseInitialData& data,
                                       Callback<> callback, const std::string& path) {
  if (pagePopupName == chatPopupName) return SetUpChatExtension(profileModel->userId, profileModel->userName);
  BaseController::OnShowPopup(pagePopupName, data, std::move(callback), path);
}

// A press does one thing at most: nothing under a blocking mask, else whatever CloseByBackKey
// finds to close, and only when that returns false the way back to the previous scene.
void ProfileTopController::OnPressAndroidBackKey() {
  if (IEventMask::Instance()->BlocksBackKey()) return;
  if (!CloseByBackKey(*this)) OnTransitionSceneBackStart();
}

void ProfileTopController::Tell(const std::string& text, Callback<> onShown) {
  OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{.description = text, .isAndroidBackEnable = true},
              std::move(onShown));
}

// --- What players change about theirs

void ProfileTopController::FilterString(const std::string& text, Callback<> onSuccess) {
  StartTask(GoOnWhenPublishable(text, std::move(onSuccess)));
}

// The popup starts with the name on the screen, the same one that the OK button later compares the
// input with.
void ProfileTopController::OnUserNamePopupButtonClecked() {
  OnShowPopup("UserNameEditPopupParts",
              UserNameEditPopupParts::InitialData{.userName = profileTopParts->GetUserName()});
}

void ProfileTopController::OnUserCommentPopupButtonClecked() {
  OnShowPopup("UserCommentEditPopupParts",
              UserCommentEditPopupParts::InitialData{.userComment = profileTopParts->GetUserComment()});
}

void ProfileTopController::OnUserNameOkButtonClicked(Ref<UserNameEditPopupParts> popup) {
  // While Rename waits for its answer, isRenaming turns further taps away.
  if (!popup->IsCanUpdateUserName() || isRenaming) return;
  const std::string name = popup->UserName();
  if (name.empty()) return popup->SetErrorMessage(Words("名前を入力して下さい。"));
  if (name == profileTopParts->GetUserName())  // it would cost as much as another one
    return popup->SetErrorMessage(Config::Profile::ProfileConfig::NotEditUserNameErrorMessage());
  // The lambda copies popup and name, since it runs only when the word check is through and this
  // call has long returned.
  FilterString(InputFilter::TextFilter(name, false), [=, this] { StartTask(Rename(popup, name)); });
}

// The popup stays until the new balance is there. A second tap would pay again.
Routine ProfileTopController::Rename(Ref<UserNameEditPopupParts> popup, std::string name) {
  const auto show = [=, this](const SetUserNameRes& answer) {
    // The flag falls after a refusal too, so that the player can try another name in the same
    // popup.
    isRenaming = false;
    if (answer.success) profileTopParts->UpdateUserName(name);
    // The popup can be gone before the answer comes. The name on the screen is updated above this
    // check, because a successful rename counts either way.
    if (!popup) return;
    if (answer.success)
      OnHidePopup(popup);
    else
      popup->SetErrorMessage(answer.message);
  };
  isRenaming = true;
  const auto answer = co_await ProfileApi::SetUserName(name, Guarded(this, show), ShowErrors());
  // Without an answer the flag has to fall here. Otherwise OnUserNameOkButtonClicked would ignore
  // each later tap.
  if (!answer) isRenaming = false;
}

// Unlike a name, a comment that hasn't changed isn't turned away here.
void ProfileTopController::OnUserCommentOkButtonClicked(Ref<UserCommentEditPopupParts> popup) {
  const std::string comment = popup->UserComment();
  if (comment.empty()) return popup->SetErrorMessage(Words("コメントを入力してください。"));
  FilterString(InputFilter::TextFilter(comment, true), [=, this] {
    const auto show = [=, this](const SetCommentRes& answer) {
      // After a refusal the popup stays open with the server's message, so the player can correct
      // the text instead of typing it again.
      if (!answer.success) return popup->SetErrorMessage(answer.message);
      profileTopParts->UpdateUserComment(comment);
      OnHidePopup(popup);
    };
    ProfileApi::SetComment({comment}, Guarded(this, show), ShowErrors());
  });
}

void ProfileTopController::OnUserTitleSelectButtonClicked() {
  // The title screen compares this id with the player's own and lets nobody choose titles on
  // another's behalf.
  OnTransitionSceneStart("UserTitleSelect", UserTitleSelectInitialData{profileModel->userId});
}

void ProfileTopController::OnPlayerIdCopyButtonClicked() {
  Tell(Words("IDをコピーしました。"), [this] { Device::SetClipboard(profileTopParts->PlayerIdString()); });
}

Routine ProfileTopController::SelectFlag() {
  // The scope object lives in the coroutine's frame, so the mask also covers the wait for the
  // flags and goes when the routine ends.
  const EventMaskCanvasScope mask(MaskType::Scene);
  // The flags are fetched once and kept for the next opening. An empty result isn't taken as
  // loaded, so the next tap asks again.
  if (flagDictionary.empty()) flagDictionary = co_await GetFlagDictionary();
  ShowSelectFlagPopup(profileTopParts->CountryCode(), false, flagDictionary, false);
}

void ProfileTopController::OnClickSelectFlagOKButton() {
  // The choice is read once and captured, so the code that is sent and the one shown afterwards
  // agree even if the selection changes during the request.
  const int code = SelectCountryCode;
  const auto show = [this, code](const CommonRes& answer) {
    if (!answer.success) return Tell(answer.message);
    Log::Debug("Set Country Code = {}", code);
    const auto flag = flagDictionary.find(code);
    // A code without a flag in the dictionary is still set, with a null image.
    profileTopParts->SetUserFlagImage(code, flag == flagDictionary.end() ? nullptr : flag->second);
  };
  ProfileApi::SetNumericCountryCode({code}, Guarded(this, show), ShowErrors());
}

// --- What players do with others

void ProfileTopController::OnProfileGuildButtonClicked(int guildDataId, bool isGuildAvailable, bool isJoinGuild) {
  // On another player's profile the two flags decide, and if either is false the tap does nothing.
  // On the player's own they aren't looked at: the tutorial's progress decides, and a guild not
  // yet released is explained in a popup.
  if (UserModelRepository::GetOwn()->playerId != profileModel->playerId) {
    if (isGuildAvailable && isJoinGuild)
      GuildControllerExtension::TransitionToGuildTopScene(guildDataId, GuildSearchRouteType::None);
    return;
  }
  const auto progress = UserMiniTutorialDataModelRepository::GetMiniTutorialModel();
  if (!progress.HasGuildReleased()) return Tell(progress.GuildDisableMessage());
  GuildControllerExtension::TransitionToGuildTopSceneAsOwnGuild();
}

void ProfileTopController::OnGuildInvitationButtonClicked(bool isGuildAvailable, bool isSelfGuildJoined) {
  if (!isGuildAvailable || !isSelfGuildJoined) return;
  // This is about the player on the profile, not the one who invites: a guild master gets no
  // invitation, only the message is shown.
  if (profileModel->isGuildMaster) return Tell(isGuildMasterText(WithoutEffect(profileModel->userName)));
  GuildControllerApiExtension::ExecInvitationRequest(profileModel->userId, profileModel->userName, {});
}

void ProfileTopController::OnFollowButtonClicked() {
  const bool isFollowed = profileModel->Relationship() == RelationShipStatusEnum::Followed;
  RelationShip::AskToFollow(*this, isFollowed, profileModel->userId, [this](const auto&) {
    // The argument tells whether following is on offer: false right after following, true after
    // unfollowing or blocking. SwitchBlockButton takes its argument in the same sense.
    profileTopParts->SwitchFollowButton(false);
    Tell(Format(Words("{0}さんをフォローしました。"), WithoutEffect(profileModel->userName)));
  });
}

void ProfileTopController::OnUnFollowButtonClicked() {
  RelationShip::AskToUnfollow(*this, profileModel->userId, [this](const auto&) {
    profileTopParts->SwitchFollowButton(true);
    Tell(Words("フォローを解除しました。"));
  });
}

void ProfileTopController::OnBlockButtonClicked() {
  AskAboutRelation(
      *this, Words("本当にブロックしますか？"), RelationShipApi::BlockRelationDataVarek, profileModel->userId,
      [this](const SetRelationDataVarekRes& answer) {
        profileTopParts->SwitchBlockButton(false);
        profileTopParts->SwitchFollowButton(true);  // who is blocked isn't followed any more
        // The chat button goes by the relation in the answer, because profileModel still holds the
        // one that the profile was loaded with.
        profileTopParts->SwitchOnChatButton(ParseRelationShipIgnoringCase(answer.relationshipData.relationship));
        Tell(Words("ブラックリストに登録しました。"));
      });
}

void ProfileTopController::OnUnBlockButtonClicked() {
  AskAboutRelation(
      *this, Words("ブロックを解除しますか？"), RelationShipApi::SetUnblockRelationVarek, profileModel->userId,
      [this](const SetRelationDataVarekRes& answer) {
        profileTopParts->SwitchBlockButton(true);
        profileTopParts->SwitchOnChatButton(ParseRelationShipIgnoringCase(answer.relationshipData.relationship));
        Tell(WithoutEffect(profileModel->userName) + Words("さんをブラックリストから解除しました。"));
      });
}

void ProfileTopController::OnChatButtonClicked(bool canClick) {
  // This goes through the override of OnShowPopup above, which knows the name and sets up the chat
  // instead of a page popup.
  if (canClick) OnShowPopup(chatPopupName);
}

}  // namespace Varek::Controller::Profile
