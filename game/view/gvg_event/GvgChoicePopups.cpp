/*
 * Fills three popups in which an hour or a league is picked. A popup's SetData turns its own kind
 * of data into a list of choices and passes it to Offer, which lays them on the buttons. A tap
 * then runs SelectType, which marks the choice and binds OK to it, and OK sends the value to the
 * current screen's handler. SetData returns false and leaves the popup untouched when it is given
 * another kind of data.
 */
#include "game/view/gvg_event/GvgChoicePopups.h"

#include <algorithm>

#include "engine/core/scene/SceneManager.h"
#include "game/config/ConfigModels.h"
#include "game/config/gvg_tournament/GvgTournamentDefine.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/gvg_event/GvgEventEvents.h"
#include "game/event_handler/gvg_tournament/GvgTournamentEvents.h"
#include "game/global/language/TextKey.h"
#include "game/model/guild/GuildModel.h"

namespace Varek::View::GvgEvent {

PREFAB("Popup/GvgEventRanking/GvgEventRankingTimeShiftPopupParts", GvgEventRankingTimeShiftPopupView);
PREFAB("Popup/GvgTournamentRanking/GvgTournamentTimeTypePopup", GvgTournamentRankingTimeTypePopupView);
PREFAB("Prefab/Varek/CommonPopup/GvgEventleagueSelectPopup", GvgEventleagueSelectPopupView);

// The label for all hours is put in front, which makes a slot's number its index: with three hours
// in the timetable, 1 to 3 are those and 0 is all. The list is a copy, so the insertion doesn't
// reach the timetable.
static std::vector<std::string> HourLabels() {
  constexpr TextKey overall{20102};
  auto labels = GuildModel::GvgConfigModel().GvgTimeTableStringList();
  labels.insert(labels.begin(), overall());
  return labels;
}

std::string GvgHourLabel(int slot) {
  const auto labels = HourLabels();
  return slot < 0 || slot >= std::ssize(labels) ? "" : labels[slot];
}

// --- What all have in common

void GvgChoicePopup::OnCreate() { choices->onTap.Add({this, &GvgChoicePopup::SelectType}); }

void GvgChoicePopup::Offer(const std::vector<Choice>& all, int chosen, void (*onOk)(int)) {
  constexpr int nothing = -1;
  std::vector<int> values;
  for (size_t i = 0; i < choices->buttons.size(); i++) {
    const auto& button = choices->buttons[i];
    button->GetObject().SetActive(i < all.size());
    // The row needs a value for each button, so spare buttons get -1. Four buttons and three
    // choices of 1, 2 and 3 give 1, 2, 3, -1.
    values.push_back(i < all.size() ? all[i].value : nothing);
    if (i >= all.size()) continue;
    button->labelText->SetText(all[i].label);
    // A closed choice stays in sight but is disabled.
    button->SetEnable(all[i].isOpen);
  }
  choices->SetValues(values);
  // Has to be set before SelectType, which copies it into the action of OK.
  tell = onOk;
  SelectType(chosen);
}

void GvgChoicePopup::SelectType(int value) {
  choices->ShowOnly(value);
  // Each selection replaces the action, so OK hands on the latest value.
  okButton->SetAction([tell = tell, value] { tell(value); });
}

// --- Hours

bool GvgEventRankingTimeShiftPopupView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  if (!initial) return false;
  const auto labels = HourLabels();
  std::vector<Choice> hours;
  for (int slot = 1; slot < std::ssize(labels); slot++) {
    // For the own ranking one slot is left, that of selfRankingTime; otherwise the slots listed as
    // not entered drop out.
    const bool isOffered = initial->isSelfRanking ? slot == static_cast<int>(initial->selfRankingTime)
                                                  : !std::ranges::count(initial->notEntryTimeType, slot);
    if (isOffered) hours.push_back({slot, labels[slot]});
  }
  // All hours come last on the buttons, although their value is 0.
  hours.push_back({0, labels[0]});
  // Offer takes a plain function pointer, so this can't capture anything and gets the hour as its
  // argument.
  Offer(hours, static_cast<int>(initial->defaultType), [](int hour) {
    CurrentScreen::Send<EventHandler::GvgEvent::IgvgEventRankingEventHandler>(
        [&](auto& screen) { screen.OnClickGvgEventRankingTimeShiftOkButton(hour); });
  });
  return true;
}

bool GvgTournamentRankingTimeTypePopupView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  if (!initial) return false;
  const auto labels = HourLabels();
  std::vector<Choice> hours;
  for (int slot = 1; slot < std::ssize(labels); slot++) {
    // The value handed on is the tournament's type, while the label is still found by slot.
    const int type = GvgTournamentDefine::TimeTypeOf(slot);
    if (!std::ranges::count(initial->notEntryTimeTypes, type)) hours.push_back({type, labels[slot]});
  }
  Offer(hours, initial->currentTimeType, [](int hour) {
    CurrentScreen::Send<EventHandler::GvgTournament::IGvgTournamentRankingEventHandler>(
        [&](auto& screen) { screen.OnClickGvgTournamentTimeTypeOkButton(hour); });
  });
  return true;
}

// --- Leagues

bool GvgEventleagueSelectPopupView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitData>();
  if (!initial) return false;
  constexpr TextKey division{51166};
  constexpr int lastLeague = 3;
  const int open = static_cast<int>(initial->gvgLeagueOpentType);
  // 2 opens leagues 2 and 3, 3 opens the last alone, and any other value opens all three.
  const int firstOpen = open == 2 || open == lastLeague ? open : 1;
  std::vector<Choice> leagues;
  for (int league = 1; league <= lastLeague; league++)
    leagues.push_back({league, division(league), league >= firstOpen});
  Offer(leagues, initial->gvgEventleagueType, [](int league) {
    CurrentScreen::Send<EventHandler::GvgEvent::IGvgEventleagueChangeEventHandler>(
        [&](auto& screen) { screen.OnGvgEventleagueSelectPopupOkButtonClicked(league); });
  });
  return true;
}

}  // namespace Varek::View::GvgEvent
