// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/CardListPieces.h"

#include "engine/core/Log.h"
#include "engine/core/scene/SceneManager.h"
#include "game/asset_bundle/card/CardAssetLoader.h"
#include "game/config/nightmare_search/NightmareSearchDefine.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/card/CardMstModel.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::CardList {

void MaterialSelectionHeaderParts::SetMaterialSelectionView(int isViewType) {
  static constexpr const char* titles[] = {"強化素材選択", "進化素材選択", "限界突破素材選択"};
  // With three titles, 2 is the last type that counts; -1 or 3 keeps the present title and logs
  // nothing.
  if (isViewType >= 0 && isViewType < std::ssize(titles))
    titleText->SetText(LocalizationManager::LocalizeScript(titles[isViewType]));
}

void MaterialSelectionHeaderParts::SetMaterialCountValueView(int materialCountValueNum) {
  if (materialCountValueNum < 0) return Log::Error("{}", Card::noSuchValue);
  // The 20 is fixed text and not a check: a count of 7 gives "7/20". Zero is a valid count and
  // gives "0/20".
  materialCountValueText->SetText(ToStringExtand::ToStringWithComma(materialCountValueNum) + "/20");
}

void MaterialSelectionHeaderParts::SetMaterialSortingValueText(const std::string& sortingValue,
                                                               const std::string& orderValue) {
  // Empty strings are taken here, unlike in CardSortingHeaderParts; the separator is written
  // regardless.
  materialSortingValueText->SetText(sortingValue + " | " + orderValue);
}

void CardSortingHeaderParts::SetSortingValueText(const std::string& sortingValue, const std::string& orderValue) {
  // Both halves are needed, since the separator would otherwise stand beside nothing. The old text
  // stays.
  if (sortingValue.empty() || orderValue.empty()) return Log::Error("{}", Card::noSuchValue);
  sortingValueText->SetText(sortingValue + " | " + orderValue);
}

void CardSortingHeaderParts::SetCardNameValueText(const std::string& cardNameValueString) {
  if (cardNameValueString.empty()) return Log::Error("{}", Card::noSuchValue);
  cardNameValueText->SetText(cardNameValueString);
}

PREFAB("Prefab/Varek/CommonPopup/MaterailRefinePopupParts", MaterailRefinePopupParts);

void MaterailRefinePopupParts::OnCreate() {
  // Linked once, at creation; the reset also runs from OnEnable, which needs no button.
  resetButton->onClick.Add([this] { OnSetAllResetButton(); });
}

// Runs on the reset button, on cancel and each time the popup is enabled, so it must bear being
// repeated. A new filter group has to be reset here too, or it would keep its choice when the
// popup opens again.
void MaterailRefinePopupParts::OnSetAllResetButton() {
  attributeButtonGroup->OnSetAllResetButton();
  favoriteWeponTypeButtonGroup->OnSetAllResetButton();
  rarityButtonGroup->OnSetAllResetButton();
  OnSetMaterialCardButton(false);
}

void MaterailRefinePopupParts::OnSetMaterialCardButton(bool isMaterialCardButton) {
  // The button is addressed by its card type, so only the entry for MergeMaterial is switched.
  materialCardButton->SwitchButtonList(static_cast<int>(CardType::MergeMaterial), isMaterialCardButton);
}

}  // namespace Varek::View::CardList

namespace Varek::View::NightmareSearch {

using Card::ShowPart;
using Config::NightmareSearchDefine;

// The level is written at once, while the picture follows when its load ends; for a while the row
// can show the new level without the new picture.
void NightmareSearchTeamFormationItemView::SetUI(int currentLevel, int maxLevel, int cardMstId) {
  levelText->SetText(NightmareSearchDefine::GetNightmareSearchTeamFormationConfirmLevel(currentLevel, maxLevel));
  LoadCardImage(cardMstId);
}

void NightmareSearchTeamFormationItemView::LoadCardImage(int cardMstId) {
  // The load is kept in the member pictureLoad, because OnDisable stops it there when the row is
  // switched off.
  pictureLoad.Start(this, CardAssetLoader::LoadCardSSprite(CardMstModelRepository::GetByCardMstId(cardMstId)),
                    [this](const SpritePtr& picture) {
                      // Without a picture the image keeps the sprite it had, but the next line
                      // shows it either way.
                      if (picture) cardImage->SetSprite(picture);
                      ShowPart(cardImage, true);
                    });
}

}  // namespace Varek::View::NightmareSearch
