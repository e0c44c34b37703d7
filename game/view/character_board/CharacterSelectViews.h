/*
 * Lays out boards as clickable portraits in rows of a scrolling list. The list owns the boards and
 * answers the scroller's questions about rows, a row passes its boards on to its buttons, and each
 * button is wired to the portrait view that holds the board. A click goes the other way, from the
 * portrait's board to the handler of the screen.
 */
#pragma once
#include "engine/ui/control/ListView.h"
#include "game/event_handler/character_board/ICharacterSelectEventHandler.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::CharacterBoard {

// The portrait of a character who has a board.
class CharacterSelectPartsView : public Component {
 public:
  using Board = Model::CharacterBoard::CharacterBoardMstModel;

  void Initialize(const Board& model);
  const Board& CharacterBoardMstModel() const { return characterBoardMstModel; }
  void SetCharacterImage();

 private:
  WIRED(Image, emptyIconImage);
  WIRED(Image, characterImage);
  WIRED(Text, characterNameText);
  // May be empty: then no picture is loaded and the empty icon stays.
  Board characterBoardMstModel;
  PictureLoad portrait;
};

class CharacterSelectPartsButton : public BaseButton<ICharacterSelectEventHandler> {
 public:
  WIRED_SELF(CharacterSelectPartsView, view);

 protected:
  void Execute(ICharacterSelectEventHandler& controller) override {
    // Read at the click and not stored in the button, so a row that was filled again reports the
    // character it shows now.
    controller.OnClickCharacter(view->CharacterBoardMstModel());
  }
};

// A row of them.
class CharacterSelectPartsListView : public Component {
 public:
  // Sizes the wired list of buttons and also serves to compute the number of rows and each row's
  // share of the boards, so the prefab has to change along with it.
  static constexpr int partNumPerCell = 4;

  void SetCardList(std::span<const CharacterSelectPartsView::Board> boards);

 private:
  WIRED_LIST(CharacterSelectPartsButton, parts, partNumPerCell);
};

// All boards, four in a row.
class CharacterSelectListScrollView : public Component, public IListSource {
 public:
  using Boards = std::vector<CharacterSelectPartsView::Board>;

  void InitializeSetData(Boards characterBoardMstModelList);
  int CellCount(ListView& list) override;
  // The same for all rows, whatever the index.
  float CellSize(ListView& list, int index) override { return cellSize; }
  Ref<SceneObject> CellAt(ListView& list, int index) override;

 private:
  WIRED(ListView, scroller);
  WIRED_TEMPLATE(CharacterSelectPartsListView, characterPartsList);
  AUTHORED(float, cellSize, 158.0f);
  Boards characterBoardMstModelList;
};

}  // namespace Varek::View::CharacterBoard
