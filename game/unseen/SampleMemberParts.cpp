// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/SampleMemberParts.h"

#include "engine/core/scene/SceneManager.h"
#include "engine/data/Format.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/guild/GuildCountText.h"

namespace Varek::View::Guild {

PREFAB("Prefab/Varek/CommonPopup/RoleAppointmentConfirmPopUp", RoleAppointmentConfirmPopUp);
PREFAB("Prefab/Varek/CommonPopup/RoleReleaseConfirmPopUp", RoleReleaseConfirmPopUp);
PREFAB("Prefab/Varek/CommonPopup/GuildMemberListRemoveConfirmPopupParts", GuildMemberListRemoveConfirmPopupParts);
PREFAB("Prefab/Varek/CommonPopup/GuildMemberListWithdrawaConfirmPopupParts", GuildMemberListWithdrawaConfirmPopupParts);
PREFAB("Prefab/Varek/CommonPopup/UserConditionsSerchPopupParts", UserConditionsSerchPopupParts);
PREFAB("Prefab/Varek/CommonPopup/UserNameSerchPopupParts", UserNameSerchPopupParts);

namespace {

// These are paths, so the spelling must stay as it is unless the pictures move too.
// SampleMemberParts.h writes the item and card folders out again, and they have to be changed
// together.
constexpr const char *itemFolder = "Image/Varek/Item/", *cardFolder = "Image/Varek/Card/",
                     *avatarFolder = "Image/Varek/Avater/";

std::string Words(const char* text) { return LocalizationManager::LocalizeScript(text); }
std::string Sample() { return Words("ほげほげ"); }
// Takes any component and switches the object it sits on, so pictures, texts and buttons can all
// be passed.
void Show(Component& part, bool isShown) { part.GetObject().SetActive(isShown); }

// The list holds pointers because an initializer list can't hold references.
void ShowSamples(std::initializer_list<Text*> views) {
  for (Text* const view : views) view->SetText(Sample());
}

// The words are localized before the names are put in, so the lookup sees the sentence with {0}
// and {1} still in it. {0} becomes the user and {1} the role; if either is missing, no half-filled
// question is built.
void ShowQuestion(Text& view, const char* words, const SampleValue& user, const SampleValue& role) {
  ShowValue(view, user && role ? SampleValue(Format(Words(words), *user, *role)) : std::nullopt);
}

}  // namespace

// --- Cards

void GuildJoinRequestUserParts::OnStart() {
  // isStatus is still true at this first call, so the card opens on the side with the card picture
  // and the gvg texts.
  OnSetUserStatusParts();
  SetUserButton(1);
  SetUserIconImage("ItemImage001");
  SetUserNameValueText(Sample(), "00");
  ShowPicture(*favoriteKavriMemberCardImage, cardFolder, "BaseCardImage");
  ShowPicture(*favoriteKavriMemberAvaterImage, avatarFolder, "AvaterSampleImage");
  // Texts of both sides are filled, the hidden ones too, so a later switch has something to show.
  ShowSamples({affiliationGuildNameParts.Get(), favoriteKavriMember1Parts.Get(), userLoginParts.Get(),
               gvgJoinParts.Get(), gvgPowerParts.Get(), gvgActionParts.Get()});
}

// Shows one set of four parts and hides the other four, then turns the flag round. The lists name
// their type because pictures and texts have different pointer types, from which the compiler
// can't work out a common one.
void GuildJoinRequestUserParts::OnSetUserStatusParts() {
  for (Component* const part : std::initializer_list<Component*>{favoriteKavriMemberCardImage.Get(), gvgJoinParts.Get(),
                                                                 gvgPowerParts.Get(), gvgActionParts.Get()})
    Show(*part, isStatus);
  for (Component* const part :
       std::initializer_list<Component*>{favoriteKavriMemberAvaterImage.Get(), affiliationGuildNameParts.Get(),
                                         favoriteKavriMember1Parts.Get(), userLoginParts.Get()})
    Show(*part, !isStatus);
  isStatus = !isStatus;
}

// Group 1 shows two buttons, groups 2 and 3 one each. Any other number matches nothing and hides
// all four.
void GuildJoinRequestUserParts::SetUserButton(int group) {
  Show(*userDeletedButton001, group == 1);
  Show(*userJoinButton, group == 1);
  Show(*userInvitationButton, group == 2);
  Show(*userDeletedButton002, group == 3);
}

// Fills the card with samples and then settles what is seen: the button for withdrawal, and the
// figure in place of the card picture. Both pictures are loaded before the switch, so either can
// be shown later without setting it again.
void GuildMemberListPartsOld::OnStart() {
  rankingValueText->SetText(Words("1位"));
  ShowPicture(*actionIconImage, itemFolder, "ItemImage001");
  memberNameValueText->SetText(Sample() + " LV." + Sample());
  ShowPicture(*cardImage, cardFolder, "BaseCardImage");
  ShowPicture(*avatarImage, avatarFolder, "AvaterSampleImage");
  ShowPicture(*roleIconImage, itemFolder, "ItemImage001");
  ShowSamples({roleValueText.Get(), powerValueText.Get(), rearguardGvgTimeValueText.Get()});
  SetButtons(true);
  OnSetCardAvatar();
}

// The two buttons are never shown together: true leaves withdrawal, false leaves removal.
void GuildMemberListPartsOld::SetButtons(bool isWithdrawal) {
  Show(*withdrawalButton, isWithdrawal);
  Show(*removeButton, !isWithdrawal);
}

// The flag tells what this call will show. It starts as false, so the call in OnStart shows the
// figure and leaves true, and the next call brings the card picture.
void GuildMemberListPartsOld::OnSetCardAvatar() {
  Show(*avatarImage, !isKavriMemberCard);
  Show(*cardImage, isKavriMemberCard);
  isKavriMemberCard = !isKavriMemberCard;
}

// Fills the card with samples and presents the member as one who has the role, so the release
// button shows first.
void GuildMemberParts::OnStart() {
  Show(*settingIconImage, true);
  ShowPicture(*cardImage, cardFolder, "BaseCardImage");
  ShowPicture(*actionIconImage, itemFolder, "ItemImage001");
  ShowPicture(*roleIconImage, itemFolder, "ItemImage001");
  memberNameValueText->SetText(Sample() + " Lv." + Sample());
  ShowSamples({roleValueText.Get(), powerValueText.Get()});
  // Only the unit is looked up with its own words; the value is put in front of it, as in "3"
  // followed by the unit.
  loginDaysValueText->SetText(Sample() + Words("日前"));
  SetRoleButton(true);
}

// A role can be taken only from one who has it and given only to one who hasn't, so just one of
// the two buttons shows.
void GuildMemberParts::SetRoleButton(bool isSet) {
  Show(*releaseButton, isSet);
  Show(*appointmentButton, !isSet);
}

void GuildRoleParts::OnStart() {
  SetButton(1);
  ShowPicture(*roleIconImage, itemFolder, "ItemImage001");
  ShowSamples({roleNameValueText.Get(), roleDetailValueText.Get()});
  // The numbers are added after the lookup, so the label stays the same text to localize whatever
  // they are.
  roleSettingValueText->SetText(Words("設定可能人数:") + "1/2");
}

// The number is kept first, and both tests read the kept one. A number other than 1 or 2 hides
// both buttons.
void GuildRoleParts::SetButton(int memberType) {
  guildMemberTypeNum = memberType;
  Show(*settingButton, guildMemberTypeNum == 1);
  Show(*authorityChangeButton, guildMemberTypeNum == 2);
}

void MemberAbsence::OnStart() {
  SetMobCharaImage("BaseCardImage");
  SetMobCharaValueValueText(Sample());
}

void RoleSettingParts::SetRoleSettingCountText(const SampleValue& count) {
  // The label is added only when there is a count. Without one, nullopt is passed on, so that
  // ShowValue sees a missing value and not a bare label.
  ShowValue(*roleSettingCountText, count ? SampleValue(Words("設定中:") + *count) : std::nullopt);
}

// --- Popups

void RoleAppointmentConfirmPopUp::OnStart() { SetRoleAppointmentConfirmValueText(Sample(), Sample()); }
void RoleAppointmentConfirmPopUp::SetRoleAppointmentConfirmValueText(const SampleValue& user, const SampleValue& role) {
  // The user comes first and the role second, in the order of {0} and {1}; swapped arguments would
  // still compile, as both have the same type.
  ShowQuestion(*roleAppointmentConfirmValueText, "{0}さんに\n【{1}】の権限を贈与します。\nよろしいですか？", user,
               role);
}

void RoleReleaseConfirmPopUp::OnStart() { SetRoleAppointmentConfirmValueText(Sample(), Sample()); }
// Shares its name with the method of the appointment popup, but the question here is about taking
// the role away.
void RoleReleaseConfirmPopUp::SetRoleAppointmentConfirmValueText(const SampleValue& user, const SampleValue& role) {
  ShowQuestion(*roleReleaseConfirmValueText, "{0}さんの\n【{1}】の権限を解除します。\nよろしいですか？", user, role);
}

void GuildMemberListRemoveConfirmPopupParts::OnStart() {
  // The whole sentence is passed, name included. No placeholder is filled on the way, unlike in
  // the two role popups above.
  SetGuildMemberListRemoveConfirmValueText(Words("【ほげほげほげほげ】さんを除名します。\nよろしいですか？"));
}

void GuildMemberListWithdrawaConfirmPopupParts::OnStart() {
  SetGuildMemberListWithdrawaConfirmValueText(Words("【ほげほげほげほげ】から脱退します。\nよろしいですか？"));
}

void UserConditionsSerchPopupParts::OnCreate() {
  // The order here has to match the list in OnSetGvgJoinPartsButton, since a click passes on only
  // a number: if the two differed, pressing one choice would mark another. Each handler keeps its
  // own copy of the number.
  for (int number = 1; Choice* const choice : {freeBattle.Get(), oneDayOneBattle.Get(), oneDayTwoBattle.Get()})
    choice->EnableButton->onClick.Add([this, number = number++] { OnSetGvgJoinPartsButton(number); });
  // Counts from 1 again, and is bound in the same way to the order in
  // OnSetFavoriteActionPartsButton.
  for (int number = 1; Choice* const choice : {attack.Get(), recovery.Get(), support.Get()})
    choice->EnableButton->onClick.Add([this, number = number++] { OnSetFavoriteActionPartsButton(number); });
}

// Takes the first choice of both groups, so freeBattle and attack are marked when the popup opens.
void UserConditionsSerchPopupParts::OnStart() {
  OnSetGvgJoinPartsButton(1);
  OnSetFavoriteActionPartsButton(1);
}

// Exactly one half of each choice is shown. With number 3, the first two show EnableButton and the
// third DisableButton; 0 or a number above 3 leaves all of them open to be pressed.
void UserConditionsSerchPopupParts::Choose(std::initializer_list<Choice*> choices, int number) {
  for (int each = 1; Choice* const choice : choices) {
    choice->DisableButton->SetActive(each == number);
    choice->EnableButton->GetObject().SetActive(each++ != number);
  }
}

// Clicks come through here as well as direct calls, so whatever is added to this method applies to
// both.
void UserConditionsSerchPopupParts::OnSetGvgJoinPartsButton(int number) {
  Choose({freeBattle.Get(), oneDayOneBattle.Get(), oneDayTwoBattle.Get()}, number);
}

void UserConditionsSerchPopupParts::OnSetFavoriteActionPartsButton(int number) {
  Choose({attack.Get(), recovery.Get(), support.Get()}, number);
}

// Clears both groups, which is not the state at the start: OnStart takes the first choice in each.
void UserConditionsSerchPopupParts::OnSetResetButton() {
  OnSetGvgJoinPartsButton(0);
  OnSetFavoriteActionPartsButton(0);
}

// An empty field is logged as an error, anything else as a debug line; the text is not changed or
// passed on.
void UserNameSerchPopupParts::OnSetUserNameSerchValueText() const {
  const std::string& text = userNameSerchText->GetText();
  if (text.empty())
    Log::Error("空です");
  else
    Log::Debug("{}", text);
}

// The number goes to GuildCountText together with the limit of 20, and the text that comes back is
// shown unchanged.
void GuildJoinMemberNumView::SetGuildMemberListView(int guildMemberNum) {
  guildMemberValueText->SetText(GuildCountText(guildMemberNum, guildMemberMaxNum));
}

}  // namespace Varek::View::Guild

namespace Varek::View::MyPage {

void MyPageGuildMemberNumView::SetGuildMemberListView(int guildMemberNum) {
  // A negative number leaves the old text and is noted only at debug level. 0 passes, and shows as
  // "0/20".
  if (guildMemberNum < 0) return Log::Debug("値が存在しない");
  guildMemberValueText->SetText(Format("{0}/{1}", guildMemberNum, guildMemberMaxNum));
}

}  // namespace Varek::View::MyPage
