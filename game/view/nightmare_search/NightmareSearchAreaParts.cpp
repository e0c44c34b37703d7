/*
 * Fills the tile of one search area and switches between its title, description and reward views.
 * Initialize hands the area's data to the parts and, for an area that is not available, adds the
 * lock panel and makes the tile not interactable. ChangeAreaView reads that state to decide
 * whether a view may show at all, so it has to run after Initialize. A selection passes on the id
 * that Initialize kept.
 */
#include "game/view/nightmare_search/NightmareSearchAreaParts.h"

#include "game/asset_bundle/nightmare_search/NightmareSearchAssetLoader.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/common/RewardKind.h"
#include "game/view/card/CardTileParts.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::View::NightmareSearch {

using AssetBundle::NightmareSearch::NightmareSearchAssetLoader;
using Card::ShowPart;

void NightmareSearchAreaTitleParts::Setup(const NightmareSearchMstModel& area, int inProgressNum, int) {
  pictureLoad.Start(this, NightmareSearchAssetLoader::LoadSprite(area), titleImage);
  nameValueText->SetText(area->name);
  const char* space = LocalizationManager::Language() == LanguageType::JP ? "" : " ";
  // The time is split at 60: 485 gives 8 and 5. The space stands only between the two parts, and
  // is left out in Japanese.
  timeValueText->SetText(std::to_string(area->time / 60) + LocalizationManager::Localize(21134, "時間") + space +
                         std::to_string(area->time % 60) + LocalizationManager::LocalizeScript("分"));
  // Zero or less means no attribute; heading and icon are then hidden and no picture is asked for.
  const bool hasAttribute = area->advantageAttribute > 0;
  attributeHeadingObj->SetActive(hasAttribute);
  ShowPart(attributeIconImage, hasAttribute);
  if (hasAttribute) attributeIconImage->SetSprite(LocalImageAssetProvider::GetAttributeImage(area->advantageAttribute));
  kindHeadingObj->SetActive(false);
  searchingNumValueText->SetText(std::to_string(inProgressNum));
}

void NightmareSearchAreaDescriptionParts::Setup(const NightmareSearchMstModel& area,
                                                const std::vector<NightmareSearchTermsMstModel>& terms) {
  nameValueText->SetText(area->name);
  // The number of text slots is fixed: slots without a term are hidden, and terms beyond the last
  // slot are not shown.
  for (size_t i = 0; i < DescriptionValueTexts.size(); i++) {
    ShowPart(DescriptionValueTexts[i], i < terms.size());
    if (i < terms.size()) DescriptionValueTexts[i]->SetText(terms[i]->termsDescription);
  }
}

void NightmareSearchAreaRewardParts::Setup(const std::vector<NightmareSearchRewardPickupMstModel>& pickups) {
  // Loads of an earlier Setup are dropped before new ones start. They are held by pointer, so a
  // load keeps its address while the list grows.
  loads.clear();
  for (size_t i = 0; i < rewardImages.size(); i++) {
    ShowPart(rewardImages[i], i < pickups.size());
    if (i < pickups.size()) Show(*rewardImages[i], *loads.emplace_back(std::make_unique<PictureLoad>()), pickups[i]);
  }
}

void NightmareSearchAreaRewardParts::Show(Image& image, PictureLoad& load,
                                          const NightmareSearchRewardPickupMstModel& pickup) {
  // The picture may arrive after the image is gone, hence the reference that is tested first. If
  // no picture comes, the image keeps the sprite it has.
  load.Start(this, RewardKind::Of(pickup->objectType).icon(pickup->objectId),
             [image = Ref(&image)](const SpritePtr& picture) {
               if (image && picture) image->SetSprite(picture);
             });
}

void NightmareSearchAreaLockBackgroundParts::Setup(const NightmareSearchMstModel& area) {
  GetObject().SetActive(true);
  lockTitleText->SetText(area->notOpenText);
}

void NightmareSearchAreaParts::Initialize(const NightmareSearchMstModel& area, int inProgressNum, int maxNum,
                                          const std::vector<NightmareSearchTermsMstModel>& terms,
                                          const std::vector<NightmareSearchRewardPickupMstModel>& pickups) {
  nightmareSearchMstId = area->nightmareSearchMstId;
  searchAreaTitle->Setup(area, inProgressNum, maxNum);
  searchAreaDescription->Setup(area, terms);
  searchAreaReward->Setup(pickups);
  // The parts above are filled for a locked area too. An open one returns here, with its lock
  // panel and interactable state untouched.
  if (area.IsAvailable() != Model::NightmareSearch::AvailableStatus::NotAvailable) return;
  searchAreaLockBackground->Setup(area);
  SetInteractable(false);
}

// Description on an open area shows that part and hides the other two; on a locked area all three
// are hidden. Types other than these three change nothing.
void NightmareSearchAreaParts::ChangeAreaView(NightmareSearchAreaViewType type) {
  using enum NightmareSearchAreaViewType;
  if (type != Title && type != Description && type != Reward) return;
  const bool isOpen = IsInteractable();  // a locked one only says how it opens
  ShowPart(searchAreaTitle, isOpen && type == Title);
  ShowPart(searchAreaDescription, isOpen && type == Description);
  ShowPart(searchAreaReward, isOpen && type == Reward);
}

void NightmareSearchAreaParts::Execute(INightmareSearchAreaSelectEventHandler& controller) {
  controller.OnSelectArea(nightmareSearchMstId);
}

}  // namespace Varek::View::NightmareSearch
