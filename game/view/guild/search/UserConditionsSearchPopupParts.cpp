/*
 * Turns the stored conditions of a player search into rows of buttons, and the buttons back into
 * conditions. The base popup calls ShowStoredConditions on opening and on reset; the search button
 * calls Conditions and passes the result on with the popup. Both directions must agree on the
 * values: the index of the button for join type and affiliation, the band's Index for total power,
 * and a bit for each activity.
 */
#include "game/view/guild/search/UserConditionsSearchPopupParts.h"

#include "engine/core/scene/SceneManager.h"
#include "game/config/ConfigModels.h"
#include "game/model/guild/GuildSearchModels.h"

namespace Varek::View::Guild {

PREFAB("Prefab/Varek/CommonPopup/UserConditionsSearchPopupParts", UserConditionsSearchPopupParts);

using Model::Guild::JoinInformationModel;

void GuildUserConditionsSearchButton::Execute(IGuildJoinInformationEventHandler& controller) {
  // The button looks for the popup among its parents, so it must lie within it.
  const auto popup = GetComponentInParent<UserConditionsSearchPopupParts>();
  controller.OnClickUserSearchByConditionsButton(popup->Conditions(), popup);
}

void UserConditionsSearchPopupParts::OnCreate() {
  // Connects the reset button, which would do nothing without this call.
  GuildSearchFilterPopup::OnCreate();
  // In these rows a tap leaves one button on; in the row of activities it switches only the button
  // that was tapped.
  for (ChoiceRow* const row : {gvgJoinTypeButtons.Get(), totalPowerButtons.Get(), joinGuildButtons.Get()})
    row->onTap.Add([row](int value) { row->ShowOnly(value); });
  actionTypeButtons->onTap.Add([this](int type) {
    const auto button = actionTypeButtons->ButtonOf(type);
    button->SetOn(!button->IsOn());
  });
}

void UserConditionsSearchPopupParts::ShowStoredConditions() {
  const auto& config = GuildModel::GuildConfigModel();
  const auto stored = JoinInformationModel::GuildConditionsUserSearchDataModel();
  timeGrid->Initialize(stored.gvgTimeType);
  Offer(*gvgJoinTypeButtons, config.InvitationGvgJoinTypeList(), stored.gvgJoinType);
  Offer(*joinGuildButtons, config.InvitationAffiliatedTypeList(), stored.affiliatedType);
  SetActionTypes(stored.actionType);
  SetTotalPower(stored.totalPowerType);
}

// Activities count from 1; label 0 belongs to none.
void UserConditionsSearchPopupParts::SetActionTypes(int actionType) {
  // A copy, since its first label is removed below.
  auto labels = GuildModel::GuildConfigModel().InvitationActionTypeList();
  // Counted before label 0 goes: 4 labels give a count of 4 but 3 buttons.
  const int count = static_cast<int>(labels.size());
  if (!labels.empty()) labels.erase(labels.begin());
  Offer(*actionTypeButtons, labels, -1);
  // Drops the values that Offer gave, which begin at 0, while activities begin at 1.
  actionTypeButtons->SetValues({});
  for (const int type : GuildModel::ConvertTypeBitToList(actionType, count))
    if (const auto button = actionTypeButtons->ButtonOf(type)) button->SetOn(true);
}

void UserConditionsSearchPopupParts::SetTotalPower(int totalPowerType) {
  std::vector<std::string> labels;
  std::vector<int> bands;
  for (const auto& band : GuildModel::GuildConfigModel().InvitationTotalPowerTypeModelList()) {
    labels.push_back(band.Text);
    bands.push_back(band.Index);
  }
  Offer(*totalPowerButtons, labels, -1);
  // Hidden buttons get -1. With 5 buttons and 3 bands, the last two hold -1; bands beyond the
  // buttons are cut off.
  bands.resize(totalPowerButtons->buttons.size(), -1);
  totalPowerButtons->SetValues(bands);
  // Comes after SetValues because the choice is a band's Index, not the place of its button. For
  // the same reason Offer was told to choose none.
  totalPowerButtons->ShowOnly(totalPowerType);
}

GuildUserConditions UserConditionsSearchPopupParts::Conditions() const {
  GuildUserConditions conditions;
  conditions.gvgJoinType = ChosenOf(*gvgJoinTypeButtons);
  // Activity n sets bit n - 1: 1 and 3 together give 1 + 4 = 5.
  for (const int type : actionTypeButtons->Values())
    if (actionTypeButtons->IsOn(type)) conditions.actionType |= 1 << (type - 1);
  conditions.gvgTimeType = timeGrid->GvgTimeType();
  conditions.gvgTimeTypeArray = GuildConditionsSearchDataModel::ConvertTypeToArray(conditions.gvgTimeType);
  conditions.totalPowerType = ChosenOf(*totalPowerButtons);
  conditions.affiliatedType = ChosenOf(*joinGuildButtons);
  // The base popup refills both lists whenever it shows a flag or languages, so they match what
  // the player sees.
  conditions.guildLanguageUserCodeList = GuildLanguageUserCodeList;
  conditions.guildCountryCodeList = GuildCountryCodeList;
  return conditions;
}

}  // namespace Varek::View::Guild
