// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/DeckSetConfirmParts.h"

#include "engine/core/Log.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/asset_bundle/character/CharacterAssetLoader.h"
#include "game/view/common/LocalImageAssetProvider.h"
#include "game/view/deck/job/JobParts.h"

namespace Varek::View::Deck {

// Fills the head of the screen from a deck model, and offers setters that refuse an empty picture
// name or a level below 1 with a log entry, leaving the old content in place. Initialize sets the
// mark and the button first, so both are right even for a deck without a job.
static void ShowNamed(Image& image, const std::string& folder, const std::string& imageName) {
  if (imageName.empty()) return Log::Error("画像が存在しない");
  image.SetSprite(SpriteSource::Find(folder + imageName));
}

void DeckSetConfirmParts::Initialize(const Ptr<DeckModel>& deck) {
  SetDeckGvgUsedIcon(deck->IsGvg());
  deckSetButton->SetDeckId(deck->DeckDataId());
  const auto& job = deck->CharacterModel();
  if (!job) return;
  SetJobLevelValueText(job->Level());
  SetJobNameText(job->Name());
  jobFavoriteWeponTypeIconImage->SetSprite(LocalImageAssetProvider::GetCardDetailTypeImage(job->FavoriteWeapon()));
  // The picture arrives later through jobLoad, which SetJobImage stops.
  jobLoad.Start(this, CharacterAssetLoader::LoadCharacterSSprite(job), jobImage);
}

void DeckSetConfirmParts::SetDeckGvgUsedIcon(bool isGvg) {
  // Mark and button exclude each other: a deck already in use offers no button to choose it.
  deckGvgUsedIcon->SetActive(isGvg);
  Card::ShowPart(deckSetButton, !isGvg);
}

void DeckSetConfirmParts::SetJobLevelValueText(int level) {
  if (level < 1) return Log::Error(Card::noSuchValue);
  jobLevelValueText->SetText(JobParts::LevelLabel(std::to_string(level)));
}

void DeckSetConfirmParts::SetJobFavoriteWeponTypeIconImage(const std::string& imageName) {
  ShowNamed(*jobFavoriteWeponTypeIconImage, "Image/Varek/Common/Icon/", imageName);
}

void DeckSetConfirmParts::SetJobImage(const std::string& imageName) {
  // Otherwise a load still under way could replace the named picture when it ends.
  jobLoad.Stop();
  ShowNamed(*jobImage, "Image/Varek/Dummy/", imageName);
}

}  // namespace Varek::View::Deck
