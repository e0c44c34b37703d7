/*
 * Asks whether to set or remove a guild title, and shows the current title among the guild's
 * settings. Both draw the plate through ShowIcon.
 */
#include "game/view/guild_title/GuildTitlePopup.h"

#include "engine/core/scene/SceneManager.h"
#include "game/global/language/TextKey.h"
#include "game/model/common/ObjectModel.h"

namespace Varek::View::GuildTitle {

PREFAB("Popup/GuildTitleSelect/GuildTitleSelectConfirmPopup", GuildTitleSelectConfirmPopupView);

namespace {

void ShowIcon(ObjectPartView& view, const GuildTitleMstModel& title, ObjectPartView::ObjectImageSize size) {
  view.SetData(static_cast<int>(ObjectType::typeGuildTitle), title->guildTitleMstId, 0);
  view.Instantiate(size);
}

}  // namespace

bool GuildTitleSelectConfirmPopupView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  // Data of another type is refused before any widget is touched.
  if (!initial) return false;
  const auto& [held, title, isSet] = initial->guildTitleModel;
  // Asks whether to take the title off the guild page if it is set, otherwise whether to put it
  // there.
  guildTitleSettingConfirmText->SetText(LocalizationManager::LocalizeScript(
      isSet ? "以下の称号をギルドページからはずしますか？" : "以下の称号をギルドページに設定しますか？"));
  // For a title already set, confirming sends the reset id in place of the title's own.
  guildSetTitleButton->Set(isSet ? GuildTitleModel::ResetGuildTitleMstId : title->guildTitleMstId, this);
  ShowIcon(*objectPartView, title, ObjectPartView::ObjectImageSize::M);
  guildTitleNameValueText->SetText(title->name);
  guildTitleDetailValueText->SetText(title->detail);
  return true;
}

void GuildTitlePartsView::Initialize(const GuildModel& guildModel) {
  constexpr TextKey userTitleNoSelectStr{20302};
  const bool isSet = guildModel.IsSetTitle();
  // Removed first, so a guild that no longer has a title does not keep the old plate.
  objectPartView->DestroyInstanceView();
  guildTitleNameText->SetText(isSet ? guildModel.GuildTitleMstModel()->name : "");
  guildTitleDescriptionValueText->SetText(isSet ? guildModel.GuildTitleMstModel()->detail : "");
  guildTitleNoSelectText->SetText(isSet ? "" : userTitleNoSelectStr());
  // The title model is read only when one is set, here as for the texts above.
  if (isSet) ShowIcon(*objectPartView, guildModel.GuildTitleMstModel(), ObjectPartView::ObjectImageSize::S);
  SetSettingButton(guildModel.HaveAuthority());
}

}  // namespace Varek::View::GuildTitle
