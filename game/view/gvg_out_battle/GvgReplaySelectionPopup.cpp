/*
 * Lets the player pick a recording from a list, or type the numbers that identify one, and hands
 * the choice to the onOk callback of the initial data. OnCreate sets up the fields and buttons;
 * SetData then builds a cell for each recording. A tapped cell flips its own mark and reports to
 * SelectItemCallback, which clears the other marks. Nothing leaves the popup until OnOk or
 * OnDirectOk runs.
 */
#include "game/view/gvg_out_battle/GvgReplaySelectionPopup.h"

#include "engine/data/Text.h"
#include "game/model/guild/GuildModel.h"
#include "game/util/PlayerText.h"
#include "game/view/common/Copies.h"

namespace Varek::View::GvgOutBattle {

PREFAB("Prefab/Varek/CommonPopup/GvgReplaySelectionPopup", GvgReplaySelectionPopup);

namespace {

int OwnGuildId() { return GuildModelRepository::GetOwn()->GuildDataModel().guildDataId; }

// The place is checked first, as the list may hold fewer than two guilds. With one guild called A,
// the cell reads "date : A vs " and ends there.
std::string GuildName(const ReplayData& entry, size_t place) {
  return place < entry.guildList.size() ? WithoutEffect(entry.guildList[place].name) : "";
}

}  // namespace

void GvgReplaySelectionParts::Initialize(const ReplayData& entry, Callback<const ReplayData&> onSelect) {
  replayData = entry;
  selectCallback = std::move(onSelect);
  cellNameText->SetText(entry.date + " : " + GuildName(entry, 0) + " vs " + GuildName(entry, 1));
  selectButton->onClick.Add({this, &GvgReplaySelectionParts::SelectCellCallback});
  SetToggle(false);
}

void GvgReplaySelectionParts::SetToggle(bool isOn) {
  isToggleOn = isOn;
  selectFrameImage->SetActive(isOn);
}

void GvgReplaySelectionParts::SelectCellCallback() {
  // The mark flips before the callback runs, so the popup already finds the new state when it goes
  // through its cells. SetToggle itself doesn't call back, so clearing the others starts no
  // further round.
  SetToggle(!isToggleOn);
  selectCallback(replayData);
}

void GvgReplaySelectionPopup::OnCreate() {
  std::vector<std::string> playTypes;
  // The options are added in the order of the enum's values, starting at 0, so an option's index
  // is also its GvgPlayType. OnDirectOk relies on this when it casts the dropdown's value back.
  for (int type = 0; type <= static_cast<int>(GvgPlayType::DelayPlay); type++)
    playTypes.emplace_back(NameOf(static_cast<GvgPlayType>(type)));
  gvgPlayTypeDropdown->SetOptions(playTypes);
  for (InputField* field :
       {firestoreIdInputField.Get(), ownGuildIdInputField.Get(), battleNumInputField.Get(), gvgDataIdInputField.Get()})
    field->SetContent(InputField::Content::Integer);
  okButton->onClick.Add({this, &GvgReplaySelectionPopup::OnOk});
  directOkButton->onClick.Add({this, &GvgReplaySelectionPopup::OnDirectOk});
}

bool GvgReplaySelectionPopup::SetData(const BaseInitialData& data) {
  const auto* given = data.As<GvgReplaySelectionInitData>();
  if (!given) return false;
  initData = *given;
  // No cell is on yet, so the button stays disabled until one is tapped.
  okButtonView->SetDisable();
  ownGuildIdInputField->SetText(std::to_string(OwnGuildId()));
  SetScrollView();
  return true;
}

void GvgReplaySelectionPopup::SetScrollView() {
  // Taken by reference, and changed before Initialize copies the entry: the cell's own copy has to
  // carry the play type and the guild, since that copy is what OnOk passes on.
  for (ReplayData& entry : initData.replayDatas) {
    entry.gvgPlayType = GvgPlayType::DelayPlay;
    entry.ownGuildId = OwnGuildId();
    const auto cell = selectGvgReplaySelectionPartsList.emplace_back(
        Common::AddCopy(gvgReplaySelectionPartsPrefab, scrollViewParent->Content().Get()));
    cell->Initialize(entry, {this, &GvgReplaySelectionPopup::SelectItemCallback});
  }
}

void GvgReplaySelectionPopup::SelectItemCallback(const ReplayData& entry) {
  okButtonView->SetEnable();
  for (const auto& cell : selectGvgReplaySelectionPartsList)
    if (cell->GetReplayData().gvgDataId != entry.gvgDataId) cell->SetToggle(false);
}

Ref<GvgReplaySelectionParts> GvgReplaySelectionPopup::SelectBonusMstModel() const {
  const auto& cells = selectGvgReplaySelectionPartsList;
  const auto found = std::ranges::find_if(cells, [](const auto& cell) { return cell->IsToggleOn(); });
  return found == cells.end() ? nullptr : *found;
}

void GvgReplaySelectionPopup::OnOk() {
  // With no cell on, SelectBonusMstModel gives null and onOk isn't called.
  if (const auto chosen = SelectBonusMstModel()) initData.onOk(chosen->GetReplayData());
}

// Nothing happens as long as one of the fields holds no number.
void GvgReplaySelectionPopup::OnDirectOk() {
  const auto firestoreId = ParseInt(firestoreIdInputField->GetText()),
             ownGuildId = ParseInt(ownGuildIdInputField->GetText()),
             battleNum = ParseInt(battleNumInputField->GetText()), gvgDataId = ParseInt(gvgDataIdInputField->GetText());
  if (!firestoreId || !ownGuildId || !battleNum || !gvgDataId) return;
  // Built from the fields alone, whatever is marked in the list. Members not named here, such as
  // the date and the guild names, keep their defaults.
  initData.onOk({.battleNum = *battleNum,
                 .gvgDataId = *gvgDataId,
                 .ownGuildId = *ownGuildId,
                 .firestoreId = *firestoreId,
                 .gvgPlayType = static_cast<GvgPlayType>(gvgPlayTypeDropdown->Value()),
                 .isVOZTournament = isVOZTournametToggle->IsOn()});
}

}  // namespace Varek::View::GvgOutBattle
