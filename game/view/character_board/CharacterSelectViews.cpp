/*
 * Fills a scrolling list with character portraits, four to a row. The list view keeps the boards
 * and makes itself the scroller's source; the scroller then asks how many rows there are and for
 * each one by its index. A row gets its share of the boards, fills that many portraits and hides
 * the rest. A portrait shows its name at once and its picture when the load delivers it, with the
 * empty icon until then.
 */
#include "game/view/character_board/CharacterSelectViews.h"

#include "game/asset_bundle/character_board/CharacterBoardAssetLoader.h"

namespace Varek::View::CharacterBoard {

void CharacterSelectPartsView::Initialize(const Board& model) {
  characterBoardMstModel = model;
  SetCharacterImage();
}

void CharacterSelectPartsView::SetCharacterImage() {
  const auto show = [this](const SpritePtr& sprite) {
    characterImage->SetSprite(sprite);
    characterImage->GetObject().SetActive(sprite != nullptr);
    emptyIconImage->GetObject().SetActive(!sprite);
  };
  // Stopped first, so that a picture still loading for the previous board can't land on this one
  // when a row is filled again.
  portrait.Stop();
  show(nullptr);
  characterNameText->SetText(characterBoardMstModel.OrBlank().name);
  if (characterBoardMstModel)
    portrait.Start(this, CharacterBoardAssetLoader::LoadCharacterBoardIconSprite(characterBoardMstModel), show);
}

void CharacterSelectPartsListView::SetCardList(std::span<const CharacterSelectPartsView::Board> boards) {
  for (size_t i = 0; i < parts.size(); i++) {
    parts[i]->GetObject().SetActive(i < boards.size());
    if (i < boards.size()) parts[i]->view->Initialize(boards[i]);
  }
}

void CharacterSelectListScrollView::InitializeSetData(Boards boards) {
  characterBoardMstModelList = std::move(boards);
  scroller->SetSource(this);
}

int CharacterSelectListScrollView::CellCount(ListView& list) {
  constexpr int perCell = CharacterSelectPartsListView::partNumPerCell;
  // Rounds up: 9 boards give (9 + 3) / 4 = 3 rows, no boards give 3 / 4 = 0.
  return (static_cast<int>(characterBoardMstModelList.size()) + perCell - 1) / perCell;
}

Ref<SceneObject> CharacterSelectListScrollView::CellAt(ListView& list, int index) {
  constexpr size_t perCell = CharacterSelectPartsListView::partNumPerCell;
  const auto row = list.TakeCell(Ref<CharacterSelectPartsListView>(characterPartsList));
  const auto rest = std::span(characterBoardMstModelList).subspan(static_cast<size_t>(index) * perCell);
  // The last row may be short: of 9 boards, row 2 skips 8 and takes min(4, 1) = 1.
  row->SetCardList(rest.first(std::min(perCell, rest.size())));
  return &row->GetObject();
}

}  // namespace Varek::View::CharacterBoard
