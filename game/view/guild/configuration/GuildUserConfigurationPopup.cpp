/*
 * Shows a player's battle and invitation wishes and gathers them again when they are sent.
 * Initialize fills the popup from two models, and taps on the three choice rows go through the
 * same setters, so settings and display change together. Rank, join type, activities and battle
 * time stay in their controls until Settings() adds them to a copy of settings. The set button
 * sends that result with the popup.
 */
#include "game/view/guild/configuration/GuildUserConfigurationPopup.h"

#include "engine/core/scene/SceneManager.h"
#include "game/config/ConfigModels.h"
#include "game/model/guild/GuildModel.h"
#include "game/model/user/UserModel.h"

namespace Varek::View::Guild {

PREFAB("Prefab/Varek/CommonPopup/UserConfigurationPopupParts", UserConfigurationPopupParts);
PREFAB("Prefab/Varek/CommonPopup/InvitationPopupParts", InvitationPopupParts);

// The lookup asks for the base class, so one button type serves both popups.
void GuildSetUserConfigButton::Execute(IGuildUserConfigEventHandler& controller) {
  const auto popup = GetObject().GetComponentInParent<BaseGuildUserConfigurationPopupParts>();
  controller.OnClickSetGuildUserConfigButton(popup->Settings(), popup);
}

void BaseGuildUserConfigurationPopupParts::OnCreate() {
  using This = BaseGuildUserConfigurationPopupParts;
  rearguardButtons->onTap.Add({this, &This::SetRearguard});
  vanguardButtons->onTap.Add({this, &This::SetVanguard});
  invitationButtons->onTap.Add({this, &This::SetInvitation});
}

// Fails before any control is touched if the data is of another type or has no user model, which
// Initialize takes by reference.
bool BaseGuildUserConfigurationPopupParts::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  if (!initial || !initial->userModel) return false;
  Initialize(initial->guildUserConfigModel, *initial->userModel);
  return true;
}

void BaseGuildUserConfigurationPopupParts::Initialize(const GuildUserConfigModel& guildUserConfigModel,
                                                      const Model::User::UserModel& userModel) {
  const auto& config = GuildModel::GuildConfigModel();
  // Row places are not all the same way round: a rearguard wish of true is place 0, but
  // isFrontRowChange true is place 1. Each setter turns its place back into the flag, so both
  // sides have to change together.
  SetRearguard(guildUserConfigModel.IsRearguardHope() ? 0 : 1);
  SetVanguard(userModel.isFrontRowChange ? 1 : 0);
  SetInvitation(guildUserConfigModel.isInvitationSearch ? 0 : 1);
  SetInvitationGuildRankDropdown(guildUserConfigModel.invitationGuildRankType);
  invitationGvgJoinDropdown->SetOptions(config.InvitationGvgJoinTypeList());
  invitationGvgJoinDropdown->SetValue(guildUserConfigModel.invitationGvgJoinType);
  invitationActionTypes->Initialize(config.InvitationActionTypeList(), guildUserConfigModel.InvitationActionTypeList());
  timeGrid->Initialize(guildUserConfigModel.invitationGvgTimeType);
  SetGuildLanguage(static_cast<LanguageUserCode>(guildUserConfigModel.guildLanguageUserCode));
  SetGuildCountryCode(guildUserConfigModel.guildCountryCode);
}

// "Any" first, then from the highest rank down.
void BaseGuildUserConfigurationPopupParts::SetInvitationGuildRankDropdown(int rankType) {
  const auto labels = GuildModel::GuildConfigModel().InvitationGuildRankTypeList();
  const int count = static_cast<int>(labels.size());
  std::vector<std::string> options;
  ranks.clear();
  for (int place = 0; place < count; place++) {
    // With 5 labels, ranks becomes 0, 4, 3, 2, 1 and the labels follow that order; rank type 3
    // then stands at place 2. A type that is not in the list selects place 0.
    ranks.push_back(place == 0 ? 0 : count - place);
    options.push_back(labels[static_cast<size_t>(ranks.back())]);
  }
  invitationGuildRankDropdown->SetOptions(options);
  const auto chosen = std::ranges::find(ranks, rankType);
  invitationGuildRankDropdown->SetValue(chosen == ranks.end() ? 0 : static_cast<int>(chosen - ranks.begin()));
}

void BaseGuildUserConfigurationPopupParts::SetRearguard(int type) {
  settings.isRearguardHope = type == 0;
  rearguardButtons->ShowOnly(type);
}

void BaseGuildUserConfigurationPopupParts::SetVanguard(int type) {
  settings.isFrontRowChange = type != 0;
  vanguardButtons->ShowOnly(type);
}

void BaseGuildUserConfigurationPopupParts::SetInvitation(int type) {
  settings.isInvitationSearch = type == 0;
  invitationButtons->ShowOnly(type);
  grayedOutImage->GetObject().SetActive(type != 0);
}

void BaseGuildUserConfigurationPopupParts::SetGuildLanguage(LanguageUserCode code) {
  settings.guildLanguageUserCode = static_cast<int>(code);
  // The language is stored even where the popup has no label for it.
  if (guildLanguageText) guildLanguageText->SetText(LanguageUserCodeData::GetLanguageUserCodeName(code, true));
}

GuildUserSettings BaseGuildUserConfigurationPopupParts::Settings() const {
  GuildUserSettings all = settings;
  const int rank = invitationGuildRankDropdown->Value();
  // Turns the place back into a rank type: with 5 labels, place 2 gives 3. A place past the end,
  // as when ranks is still empty, gives 0.
  all.invitationGuildRankType = rank < std::ssize(ranks) ? ranks[static_cast<size_t>(rank)] : 0;
  all.invitationGvgJoinType = invitationGvgJoinDropdown->Value();
  all.invitationActionTypeArray = invitationActionTypes->Chosen();
  all.invitationGvgTimeType = timeGrid->GvgTimeType();
  return all;
}

}  // namespace Varek::View::Guild
