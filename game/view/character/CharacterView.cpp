/*
 * Shows job icons among rewards and small battle figures in the collection, and reports taps and
 * holds on them to the screen. A view keeps the job it was last given and sends it along with the
 * touch. The collection's row matches slots to units by position, then sets a slot up either in
 * full colour with its job, or grey and without one.
 */
#include "game/view/character/CharacterView.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "game/asset_bundle/character/CharacterAssetLoader.h"

namespace Varek::View::Character {

void CharacterView::InitializeObjectView(const std::any& model) {
  characterModel = ModelAs<Job>(model);
  SetItemImage(characterModel);
  GetObject().GetTransform().SetSize(imageSize);
  // The flag is read here, so it has to be set before this call to show on this job.
  gvgSpecialEffectImage->GetObject().SetActive(gvgSpecialEffectIsValid);
}

void CharacterView::SetItemImage(const Job& job) {
  iconLoad.Start(this, CharacterAssetLoader::LoadCharacterIconSprite(job), itemImage);
}

void CharacterView::SetObjectBlackImage(bool isSet) {
  if (objectBlackImage) objectBlackImage->GetObject().SetActive(isSet);
}

void CharacterView::SetSize(int size) {
  // Remembered as well as applied, because InitializeObjectView sets the size again from this
  // field.
  imageSize = {static_cast<float>(size), static_cast<float>(size)};
  GetObject().GetTransform().SetSize(imageSize);
}

void CharacterView::Click() {
  Send<ICharacterPartsPressEventHandler>(Touch::Click, [this](auto& screen) {
    // The screen is found by its press interface; the cast asks whether the same screen also takes
    // taps in its own way.
    if (auto* const taps = dynamic_cast<ICharacterPartsClickEventHandler*>(&screen))
      return taps->OnClickCharacter(characterModel);
    screen.OnPressCharacter(characterModel);
  });
}

void CharacterView::Press() {
  Send<ICharacterPartsPressEventHandler>(Touch::Press,
                                         [this](auto& screen) { screen.OnPressCharacter(characterModel); });
}

void BattleCharacterMultipleView::InitializeObjectView(const std::any& model) {
  const Job job = ModelAs<Job>(model);
  InitializeForCollectionDisable(job);
  // Must follow the call above, which clears the job.
  characterModel = job;
}

void BattleCharacterMultipleView::InitializeForCollectionDisable(const Job& job) {
  SetItemImage(job);
  SetSize(imageSize);
  characterModel = {};
}

void BattleCharacterMultipleView::SetItemImage(const Job& job) {
  // A picture still loading for the row's last job would otherwise arrive late and replace this
  // one.
  iconLoad.Stop();
  itemImage->GetObject().SetActive(false);  // a list's row may still show somebody else
  // Without a job or a name the picture stays hidden, as nothing below turns it on again.
  if (!job || job->ResourceName().empty()) return Log::Warning("警告：ちびキャラスキンのリソース名が空っぽです");
  iconLoad.Start(this, CharacterAssetLoader::LoadCharacterMiniIconSprite(job->ResourceName()),
                 [this](const SpritePtr& sprite) {
                   itemImage->SetSprite(sprite);
                   itemImage->GetObject().SetActive(static_cast<bool>(sprite));
                 });
}

void BattleCharacterMultipleListParts::SetBattleCharacterMultiplePartsView(
    const std::vector<Ptr<BattleCharacterMultipleModel>>& units, const std::vector<CollectionDataModel>& collection,
    const std::map<int, CharacterView::Job>& jobs) {
  for (size_t i = 0; i < battleCharacterMultiplePartsPrefabList.size(); i++) {
    const auto& slot = battleCharacterMultiplePartsPrefabList[i];
    // With 3 units and 4 slots the last slot is hidden; units beyond the number of slots aren't
    // shown.
    slot->GetObject().SetActive(i < units.size());
    if (i >= units.size()) continue;
    const auto found = jobs.find(units[i]->CharacterMstId());
    // A unit without a known job still takes its slot, but has no picture.
    const auto job = found == jobs.end() ? nullptr : found->second;
    const bool isCollected = std::ranges::any_of(collection, [&](const CollectionDataModel& entry) {
      // The type is compared too, since an entry of another type may have the same id.
      return entry.ObjectType() == CollectionObjectType::BattleCharacterMultiple &&
             entry.ObjectId() == units[i]->BattleCharacterMultipleMstId();
    });
    if (isCollected) {
      slot->InitializeObjectView(job);
      slot->SetEnableColor();
    } else {
      slot->InitializeForCollectionDisable(job);
      slot->SetDisableColor();
    }
  }
}

}  // namespace Varek::View::Character
