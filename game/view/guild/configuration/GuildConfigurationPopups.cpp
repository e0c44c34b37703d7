/*
 * Runs three popups that edit a guild's settings. SetData() unpacks the guild and calls the
 * popup's Initialize(), which copies current values into the controls. Taps on rows go through
 * setters that keep the lit button and any stored value together. For the first two popups,
 * Settings() finally gathers stored values and controls into one structure for the caller; nothing
 * is written back to the guild here. Several values are shifted by one between model and control,
 * and each shift in an Initialize() has its reverse in Settings().
 */
#include "game/view/guild/configuration/GuildConfigurationPopups.h"

#include "engine/core/Log.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/data/Text.h"
#include "game/config/ConfigModels.h"
#include "game/config/guild/GuildDefine.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/ToStringExtand.h"
#include "game/model/guild/GuildModel.h"

namespace Varek::View::Guild {

PREFAB("Prefab/Varek/CommonPopup/BasicConfigurationPopupParts", BasicConfigurationPopupParts);
PREFAB("Prefab/Varek/CommonPopup/SubScriptionConfigurationPopupParts", SubScriptionConfigurationPopupParts);
PREFAB("Prefab/Varek/CommonPopup/GvgPushCallConfigurationPopupParts", GvgPushCallConfigurationPopupParts);

namespace {

void ShowMessage(Text& view, const std::string& message) {
  view.SetText(message);
  view.GetObject().SetActive(true);
}

// An unknown choice shows the first.
void ShowOptions(Dropdown& dropdown, const std::vector<std::string>& options, int chosen) {
  dropdown.SetOptions(options);
  // Silently, so that filling the popup isn't taken for a choice by the player. Of five options, 7
  // and -1 both show option 0. The signed size matters: against an unsigned one, -1 would turn
  // into a huge number.
  dropdown.SetValueSilently(chosen >= 0 && chosen < std::ssize(options) ? chosen : 0);
}

// The listener refers to the field it is added to, so pass the wired field itself and not
// something shorter-lived.
void TrimWhenLeft(GuildCommentInputField& field) {
  field.onEndEdit.Add([&field](const std::string& text) { field.SetText(Trim(text)); });
}

}  // namespace

// False if the data is of another type or holds a null guild; Initialize() hasn't run then and the
// controls are unfilled.
bool BaseGuildConfigurationPopup::SetData(const BaseInitialData& data) {
  const auto* guild = data.As<Ptr<GuildModel>>();
  if (!guild || !*guild) return false;
  Initialize(**guild);
  return true;
}

// Shared by the popups for their one long text. The limit is set before the text, so that the text
// is entered under the new limit and not under one left from earlier.
void BaseGuildConfigurationPopup::SetComment(const std::string& comment, int limit) {
  guildCommentMaxCountText->SetText(GuildDefine::characterLimitText(limit));
  guildCommentInputField->SetCharacterLimit(limit);
  guildCommentInputField->SetText(comment);
}

void BaseGuildConfigurationPopup::OnOpenGuildCommentCheckErrorMessage(const std::string& message) {
  ShowMessage(*guildCommentErrorMessageText, message);
}

// --- Name, comment, battles

void BasicConfigurationPopupParts::OnCreate() {
  using This = BasicConfigurationPopupParts;
  // In these yes-or-no rows button 0 is no and button 1 is yes. The setters light a button by
  // passing the bool on as its index, so the order of the buttons in the scene must match.
  const auto tell = [this](auto& row, void (This::*set)(bool)) {
    row->onTap.Add([this, set](int choice) { (this->*set)(choice != 0); });
  };
  tell(streamingPermissionButtons, &This::SetStreamingPermissionGvg);
  tell(publishedButtons, &This::SetPublished);
  tell(streamingButtons, &This::SetStreaming);
  tell(recordingButtons, &This::SetRecording);
  // A complaint about a short name goes as soon as it is long enough.
  guildNameInputField->onValueChanged.Add([this](const std::string&) {
    // An empty message means that no complaint has been made yet, and typing alone must not bring
    // one up. After a complaint it follows the length: hidden at the minimum, shown again below
    // it.
    if (!guildNameErrorMessageText->GetText().empty())
      guildNameErrorMessageText->GetObject().SetActive(Utf16Length(guildNameInputField->GetText()) <
                                                       GuildModel::GuildConfigModel().minGuildNameLength);
  });
}

void BasicConfigurationPopupParts::Initialize(const GuildModel& guildModel) {
  const auto& guild = guildModel.GuildDataModel();
  const auto& config = GuildModel::GuildConfigModel();
  guildNameMaxCountText->SetText(GuildDefine::characterLimitText(config.maxGuildNameLength));
  guildNameInputField->SetCharacterLimit(config.maxGuildNameLength);
  guildNameInputField->SetText(guild.guildName);
  SetComment(guild.guildDescription, config.maxGuildDescriptionLength);

  const auto slots = guildModel.GvgTimeTypeList();
  if (slots.empty()) Log::Warning("GVG時間の設定数が不正です");
  // The grid keeps 0 for no time, so slots move up by one: slot 0 becomes 1 and slot 2 becomes 3.
  // Only the first slot of the list is used.
  timeGrid->Initialize(slots.empty() ? 0 : slots[0] + 1);

  // This popup has no control for the language or the country. They are carried along so that
  // Settings() returns them unchanged.
  settings.guildLanguageUserCode = guild.guildLanguageUserCode;
  settings.guildCountryCode = guild.guildCountryCode;
  // The popup opens without permission, which also sets the two dependent choices to no.
  SetStreamingPermissionGvg(false);
  SetRecording(guild.isRecording);
  // Hiding the row doesn't clear its value: Settings() still passes on the guild's own
  // isRecording.
  recordingButtons->GetObject().SetActive(
      ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockGvgRecord));
}

// Publishing and streaming depend on this permission. Withdrawing it sets both to no and greys
// them out. As their former values are lost, granting it again opens the rows but leaves both at
// no until they are tapped.
void BasicConfigurationPopupParts::SetStreamingPermissionGvg(bool isPermitted) {
  settings.isStreamingPermission = isPermitted;
  streamingPermissionButtons->ShowOnly(isPermitted);
  gvgPublishedGrayedOut->GetObject().SetActive(!isPermitted);
  gvgStreamingGrayedOut->GetObject().SetActive(!isPermitted);
  SetPublished(isPermitted && settings.isPublished);
  SetStreaming(isPermitted && settings.isStreaming);
}

// Doesn't look at the permission itself; that rule is kept by SetStreamingPermissionGvg() alone.
void BasicConfigurationPopupParts::SetPublished(bool isPublished) {
  settings.isPublished = isPublished;
  publishedButtons->ShowOnly(isPublished);
}

void BasicConfigurationPopupParts::SetStreaming(bool isStreaming) {
  settings.isStreaming = isStreaming;
  streamingButtons->ShowOnly(isStreaming);
}

void BasicConfigurationPopupParts::SetRecording(bool isRecording) {
  settings.isRecording = isRecording;
  recordingButtons->ShowOnly(isRecording);
}

// Works on a copy, so it may be called repeatedly. Texts and time are read from their controls at
// this moment; the choices of the rows are already in settings.
GuildBasicSettings BasicConfigurationPopupParts::Settings() const {
  GuildBasicSettings all = settings;
  all.guildName = guildNameInputField->GetText();
  all.guildDescription = guildCommentInputField->Comment();
  // Undoes the shift from Initialize(): 3 in the grid gives slot 2. With 0, no time chosen, the
  // array is left as it is in settings.
  if (timeGrid->GvgTimeType() > 0) all.gvgTypeArray = {timeGrid->GvgTimeType() - 1};
  return all;
}

void BasicConfigurationPopupParts::OnOpenGuildNameCheckErrorMessage(const std::string& message) {
  ShowMessage(*guildNameErrorMessageText, message);
}

// --- Whom the guild looks for

void SubScriptionConfigurationPopupParts::OnCreate() {
  subScriptionMemberButtons->onTap.Add({this, &SubScriptionConfigurationPopupParts::SetRecruit});
  // Stores nothing besides the lit button, which Settings() asks for later.
  autoJoinAcceptButtons->onTap.Add([this](int type) { autoJoinAcceptButtons->ShowOnly(type); });
  TrimWhenLeft(*guildCommentInputField);
}

void SubScriptionConfigurationPopupParts::Initialize(const GuildModel& guildModel) {
  constexpr TextKey orMore{20756};
  const auto& guild = guildModel.GuildDataModel();
  const auto& config = GuildModel::GuildConfigModel();
  // In this popup button 0 is yes and 1 is no, the reverse of the rows in the basic settings.
  autoJoinAcceptButtons->ShowOnly(guild.IsAutoJoinAccept() ? 0 : 1);
  SetRecruit(guild.isRecruit ? 0 : 1);
  invitationActionTypes->Initialize(config.SubscriptionActionTypeList(), guildModel.SubscriptionActionTypeList());
  std::vector<std::string> powers;
  for (const int power : config.SubscriptionPowerTypeList())
    powers.push_back(orMore(ToStringExtand::ToStringWithComma(power)));
  // Dropping the first entry puts class 1 at index 0. With powers of 0, 1000 and 2000, class 2
  // selects index 1, which is 2,000. An unset class 0 becomes -1 and falls back to the first
  // option, so Settings() would return it as 1.
  if (!powers.empty()) powers.erase(powers.begin());  // classes count from 1
  ShowOptions(*powerDropdown, powers, guild.subscriptionPowerType - 1);
  ShowOptions(*gvgJoinDropdown, config.SubscriptionGvgJoinTypeList(), guild.subscriptionGvgJoinType);
  ShowOptions(*styleDropdown, config.SubscriptionStyleTypeList(), guild.subscriptionStyleType);
  SetComment(guild.SubscriptionComment(), config.maxSubscriptionCommentLength);
}

// Takes the button's index, not a bool: 0 recruits, and anything else greys out the rest. The
// values beneath are kept and still go into Settings().
void SubScriptionConfigurationPopupParts::SetRecruit(int type) {
  subScriptionMemberButtons->ShowOnly(type);
  grayedOutImage->GetObject().SetActive(type != 0);
}

// Reads everything from the controls, so Initialize() must have filled them. The power gets back
// the 1 that was taken off for its dropdown; the other two dropdowns use their index as it is.
GuildSubscriptionSettings SubScriptionConfigurationPopupParts::Settings() const {
  return {.isAutoJoinAccept = autoJoinAcceptButtons->IsOn(0),
          .isRecruit = subScriptionMemberButtons->IsOn(0),
          .actionArray = invitationActionTypes->Chosen(),
          .powerType = powerDropdown->Value() + 1,
          .joinType = gvgJoinDropdown->Value(),
          .styleType = styleDropdown->Value(),
          .subscriptionComment = guildCommentInputField->Comment()};
}

// --- The call to battle

void GvgPushCallConfigurationPopupParts::OnCreate() { TrimWhenLeft(*guildCommentInputField); }

// Has just the comment to fill, so the shared SetComment() does all the work.
void GvgPushCallConfigurationPopupParts::Initialize(const GuildModel& guildModel) {
  SetComment(guildModel.GuildDataModel().GvgPushCallComment(),
             GuildModel::GuildConfigModel().maxGvgPushCallCommentLength);
}

}  // namespace Varek::View::Guild
