/*
 * Runs a popup that shows one tournament's brackets and switches between the last rounds and a
 * single group. SetData keeps a copy of the tournament, prepares both brackets with layer and
 * flags, but fills only that of the last rounds. A tap on a group button fills the group's bracket
 * from the same copy and brings it forward; the back button returns. Title, back button and
 * brackets change together on both ways.
 */
#include "game/view/gvg_tournament/GvgTournamentTablePopup.h"

#include "engine/core/scene/SceneManager.h"
#include "game/config/SceneType.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/guild/GuildTopInitialData.h"

namespace Varek::View::GvgTournament {

PREFAB("Prefab/Varek/CommonPopup/GvgTournamentTablePopup", GvgTournamentTablePopup);

void GvgTournamentTablePopup::OnCreate() {
  backButton->onClick.Add([this] { OnBackButtonClicked(); });
  TakeTaps(*mainTableParts);
  TakeTaps(*subTableParts);
}

// The screen below has no answer to them.
void GvgTournamentTablePopup::TakeTaps(GvgTournamentTableParts& parts) {
  // The popup implements the handlers for group and guild buttons itself, so its own object
  // becomes their target.
  for (const auto& button : parts.GetObject().GetComponentsInChildren<Common::ScreenButton>(true))
    button->SetEventTarget(&GetObject());
}

bool GvgTournamentTablePopup::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitData>();
  // Data of another type is refused before anything has changed.
  if (!initial) return false;
  shown = *initial;
  for (GvgTournamentTableParts* parts : {static_cast<GvgTournamentTableParts*>(mainTableParts.Get()),
                                         static_cast<GvgTournamentTableParts*>(subTableParts.Get())}) {
    parts->SetLayer("PopupUI");
    parts->SetFlagDictionary(shown.guildFlagDict);
  }
  mainTableParts->SetData(shown.tournamentDataRes, GvgTournamentTableType::Ultimate32);
  mainTableParts->SetUi();
  // Opening takes the same path as going back, so the title is set and the group's bracket and
  // back button are hidden.
  OnBackButtonClicked();
  return true;
}

void GvgTournamentTablePopup::ShowGroup(bool isGroup) {
  mainTableParts->GetObject().SetActive(!isGroup);
  subTableParts->GetObject().SetActive(isGroup);
  backButton->GetObject().SetActive(isGroup);
}

void GvgTournamentTablePopup::OnGroupButtonClicked(int groupId, const std::string& groupName) {
  // Group ids start at 1; a button whose id was never set still holds 0 and does nothing.
  if (groupId < 1) return;
  title->SetText(groupName);
  subTableParts->SetData(groupId, shown.tournamentDataRes, GvgTournamentTableType::Ultimate32);
  subTableParts->SetUi();
  ShowGroup(true);
}

void GvgTournamentTablePopup::OnBackButtonClicked() {
  title->SetText(GvgTournamentDefine::MainTablePopupTitleText());
  ShowGroup(false);
}

void GvgTournamentTablePopup::OnClickGuildInformationButton(int guildDataId) {
  if (guildDataId < 1) return;
  CurrentScreen::GoTo(std::string(NameOf(SceneType::GuildTop)),
                      Controller::Guild::GuildTopInitialData{guildDataId, GuildSearchRouteType::None});
}

}  // namespace Varek::View::GvgTournament
