/*
 * Builds one numbered cell per row of the battle timetable and keeps at most one of them lit. A
 * click, the reset button and Initialize all go through SetGvgTimeType, which brings the cells and
 * the reset button in line with the choice.
 */
#include "game/view/guild/configuration/GuildTimeGrid.h"

#include "game/config/ConfigModels.h"
#include "game/model/guild/GuildModel.h"
#include "game/view/common/Copies.h"

namespace Varek::View::Guild {

void GuildTimeGridParts::Set(int index, const std::string& time) {
  num->SetText(std::to_string(index));
  labelText->SetText(time);
}

void GuildTimeGrid::OnCreate() {
  if (resetTimeOffButton) resetTimeOffButton->onClick.Add([this] { SetGvgTimeType(0); });
}

void GuildTimeGrid::Initialize(int gvgTimeType) {
  DestroyCopies(gvgTimeTypeList);
  for (int slot = 1; const auto& row : GuildModel::GvgConfigModel().GvgTimetable()) {
    const auto cell = gvgTimeTypeList.emplace_back(AddCopy(timeGridPartsPrefab, timeGridLayout.Get()));
    cell->Set(slot, GuildModel::GetBattleStartTimeOfGvgTimetable(row).ToString("HH:mm"));
    cell->onClick.Add([this, slot] { SetGvgTimeType(slot); });
    slot++;
  }
  // Last, because a number is checked against the cells; with none built yet, every choice would
  // become 0.
  SetGvgTimeType(gvgTimeType);
}

void GuildTimeGrid::SetGvgTimeType(int gvgTimeType) {
  // With 4 cells, 1 to 4 are kept, while 5 or -1 becomes 0, which lights no cell and hides the
  // reset button.
  const bool isSlot = gvgTimeType >= 1 && gvgTimeType <= std::ssize(gvgTimeTypeList);
  const bool isChange = std::exchange(chosen, isSlot ? gvgTimeType : 0) != chosen;
  for (int slot = 1; const auto& cell : gvgTimeTypeList) cell->SetOn(slot++ == chosen);
  if (resetTimeOffButton) resetTimeOffButton->GetObject().SetActive(chosen > 0);
  if (isChange) onChange(chosen);
}

}  // namespace Varek::View::Guild
