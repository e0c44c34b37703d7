/*
 * Draws support job tiles, empty slots included, and builds the grid from which jobs are chosen.
 * The list makes a fresh tile per job and turns the ids it is given into a role; the tile derives
 * its level text, icon, overlay, colour and interactability from that role. In the multiple
 * selection the tiles also carry the number of their place in the selected ids, and
 * SetCountValueView can renew those numbers without rebuilding the grid.
 */
#include "game/view/deck/job/SupportJobParts.h"

#include <algorithm>

#include "engine/data/Format.h"
#include "game/asset_bundle/character/CharacterAssetLoader.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/common/Copies.h"

namespace Varek::View::Deck {

using Card::ShowPart;

// The parameter is empty after the move, so the later steps read characterModel. The level text
// comes before SetImage, which hides it again where no level belongs.
void SupportJobParts::Initialize(Job job, Role role) {
  characterModel = std::move(job);
  SetJobLevelValueNumText(characterModel);
  SetImage(characterModel, role);
  SetColor(!role.isBaseCharacter && !role.isSelected);
  // An empty slot can be used except when the deck is only looked at.
  SetButtonInteractable(characterModel, role.isDeckSetConfirm);
}

void SupportJobParts::InitializeMultiSupportJobSelect(Job job, bool isBaseCharacter, bool isSelected) {
  Initialize(std::move(job), {.isBaseCharacter = isBaseCharacter, .isSelected = isSelected});
  // Overrides the colour set by Initialize: here a selected job keeps the colour of a free one,
  // and only the base character differs.
  SetColor(!isBaseCharacter);
}

void SupportJobParts::SetJobLevelValueNumText(const Job& job) {
  ShowPart(jobLevelTextBackgroundImage, true);
  // A job at level 0 keeps its text hidden. Level 12 of 50 gives "12/50", which LevelLabel then
  // turns into the label.
  ShowPart(jobLevelValueText, job && job->Level() > 0);
  if (job) jobLevelValueText->SetText(JobParts::LevelLabel(Format("{0}/{1}", job->Level(), job->MaxLevel())));
}

void SupportJobParts::SetImage(const Job& job, Role role) {
  using enum OverlayType;
  iconLoad.Stop();
  ShowPart(jobImage, false);
  ShowLimitBreaks(0);
  const bool hasLevel = job && !role.isDeckSetConfirm;
  ShowPart(jobLevelTextBackgroundImage, hasLevel);
  // Only ever hides. Showing the text here would undo the choice made for level 0 in
  // SetJobLevelValueNumText.
  if (!hasLevel) ShowPart(jobLevelValueText, false);
  SetSelectedImage(role.isSelected ? SelectedIconType::Equip : SelectedIconType::None);
  if (!job) {
    // Without a job there is no icon to load: the slot shows the add icon, or the empty one when
    // the deck is only looked at.
    SetBackgroundImage(role.isDeckSetConfirm ? BackgroundType::Empty : BackgroundType::Add);
    return SetOverlayImage(None);
  }
  SetBackgroundImage(BackgroundType::None);
  // Edit wins when a job is both in the edited slot and the base character.
  SetOverlayImage(role.isEditCharacter ? Edit : role.isBaseCharacter ? BaseJob : None);
  // The lambda copies the job pointer and hasLevel, as the parameters may be gone when the icon
  // arrives. The limit breaks, set to 0 above, appear together with the icon.
  iconLoad.Start(this, CharacterAssetLoader::LoadCharacterIconSprite(job), [=, this](const SpritePtr& icon) {
    ShowIcon(icon);
    if (hasLevel) ShowLimitBreaks(job->LimitBreakCount());
  });
}

void SupportJobParts::SetBackgroundImage(BackgroundType type) {
  ShowPart(emptyIconImage, type == BackgroundType::Empty);
  ShowPart(addIconImage, type == BackgroundType::Add);
}

void SupportJobParts::SetOverlayImage(OverlayType type) {
  overlayText->SetText(type == OverlayType::Edit      ? LocalizationManager::Localize(137, "装備から外す")
                       : type == OverlayType::BaseJob ? LocalizationManager::Localize(51858, "ベースガチャ")
                                                      : "");
}

void SupportJobParts::ShowSelectedNumber(int number) {
  jobSelectFrame->valueText->SetText(std::to_string(number));
  ShowPart(jobSelectFrame, true);
}

void SupportJobParts::HideSelectedNumber() {
  jobSelectFrame->valueText->SetText("");
  ShowPart(jobSelectFrame, false);
}

// A hidden template among the tiles has no place.
void SupportJobParts::ExecuteClick(ISupportJobPartsClickEventHandler& controller) {
  // Counts the active siblings in front of this tile. With an inactive template followed by tiles
  // A and B, a click on B gives 1.
  int index = 0;
  for (const auto& sibling : GetObject().Parent()->Children()) {
    if (&*sibling == &GetObject()) break;
    index += sibling->IsActive();
  }
  controller.OnClickSupportJob(index, characterModel);
}

static bool IsAmong(const SupportJobPartsList::Ids& ids, const Ptr<CharacterModel>& job) {
  return std::ranges::count(ids, job->CharacterMstId()) > 0;
}

void SupportJobPartsList::Initialize(const CharacterModels& jobs, int baseCharacterDataId,
                                     int selectSupportCharacterMstId, const Ids& selected) {
  DestroyCopies(jobPartsList);
  for (const auto& job : jobs) {
    const auto& tile = jobPartsList.emplace_back(AddCopy(jobPartsTemplate));
    // The base character is matched by data id, the edited and selected ones by master id. Each
    // job must be there, since its ids are read directly.
    tile->Initialize(job, {.isBaseCharacter = job->CharacterDataId() == baseCharacterDataId,
                           .isEditCharacter = job->CharacterMstId() == selectSupportCharacterMstId,
                           .isSelected = IsAmong(selected, job)});
  }
}

void SupportJobPartsList::InitializeMultiSupportJobSelect(const CharacterModels& jobs, int baseCharacterDataId,
                                                          const Ids& selected) {
  DestroyCopies(jobPartsList);
  for (const auto& job : jobs) {
    const auto& tile = jobPartsList.emplace_back(AddCopy(jobPartsTemplate));
    tile->InitializeMultiSupportJobSelect(job, job->CharacterDataId() == baseCharacterDataId, IsAmong(selected, job));
  }
  // Comes last because it numbers the tiles made above.
  SetCountValueView(selected);
}

void SupportJobPartsList::SetCountValueView(const Ids& selected) {
  for (const auto& tile : jobPartsList) {
    // The number is the place in selected, from 1: with ids 7, 9, 4 the tile of 9 shows 2. Tiles
    // whose id isn't found lose their number.
    const auto found = std::ranges::find_if(selected, [&](int id) { return tile->IsCharacterId(id); });
    if (found == selected.end())
      tile->HideSelectedNumber();
    else
      tile->ShowSelectedNumber(static_cast<int>(found - selected.begin()) + 1);
  }
}

}  // namespace Varek::View::Deck
