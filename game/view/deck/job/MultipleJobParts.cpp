/*
 * Fills a grid with one tile per character and marks tiles by master id. The list's Initialize
 * destroys the old copies and gives each new one its character; the tile then hides its image,
 * starts loading the icon and becomes usable. The base-job and chosen marks go through TileOf, so
 * they need the grid to be filled first.
 */
#include "game/view/deck/job/MultipleJobParts.h"

#include "engine/core/Log.h"
#include "game/asset_bundle/character/CharacterAssetLoader.h"
#include "game/view/common/Copies.h"

namespace Varek::View::Deck {

using Card::ShowPart;

void MultipleJobParts::Initialize(Ptr<CharacterModel> character) {
  characterModel = std::move(character);
  SetImage();
  SetEnable();
}

void MultipleJobParts::SetImage() {
  // Stopped before the character is checked, so a tile that gets no character isn't left waiting
  // for the previous one's icon.
  iconLoad.Stop();
  ShowPart(jobImage, false);
  if (!characterModel) return Log::Error("ちびキャラアイコン表示で空のジョブが来ることは無い");
  iconLoad.Start(this, CharacterAssetLoader::LoadCharacterMiniIconSprite(characterModel->ResourceName()),
                 [this](const SpritePtr& icon) {
                   jobImage->SetSprite(icon);
                   // An empty sprite leaves the image hidden.
                   ShowPart(jobImage, static_cast<bool>(icon));
                 });
}

void MultipleJobParts::SetUsable(bool isUsable) {
  SetInteractable(isUsable);
  jobImage->SetColor(JobTint(isUsable));
}

void MultipleJobParts::SetBaseJob() {
  ShowPart(baseJobFrameImage, true);
  ShowPart(baseJobIconImage, true);
}

void MultipleJobPartsList::Initialize(const CharacterModels& characters) {
  // Nothing here hides a mark again; new copies are what clears them.
  DestroyCopies(jobPartsList);
  for (const auto& character : characters) jobPartsList.emplace_back(AddCopy(jobPartsTemplate))->Initialize(character);
}

void MultipleJobPartsList::SetBaseJobParts(int characterMstId) {
  if (const auto tile = TileOf(characterMstId)) tile->SetBaseJob();
}

void MultipleJobPartsList::SetMultipleSelected(int characterMstId) {
  const auto tile = TileOf(characterMstId);
  if (!tile) return;
  tile->SetMultipleSelectedIcon();
  tile->SetDisable();
}

Ref<MultipleJobParts> MultipleJobPartsList::TileOf(int characterMstId) const {
  // If an id occurs twice, the first tile gets the mark.
  for (const auto& tile : jobPartsList)
    if (tile->CharacterMstId() == characterMstId) return tile;
  return {};
}

}  // namespace Varek::View::Deck
