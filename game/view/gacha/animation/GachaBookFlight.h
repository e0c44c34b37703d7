#pragma once
#include "game/view/gacha/animation/GachaBookRow.h"

namespace Varek::View::Gacha {

// Moves the books of a draw, which clips can't do as there may be one, five or eleven. Its operations are events of the
// clips, and it stands beside the row.
class GachaBookFlight : public Component {
 public:
  void HideBooks();      // above the stage
  void ThrowBooks();     // out of the door, up and out of sight
  void DropBooks();      // to their places, one after another
  void RaiseLastBook();  // the one that turns rare comes to the front,
  void LowerLastBook();  // and goes back

 private:
  struct Place {
    Vector2 at;
    float scale{};
  };
  AUTHORED(Vector2, door, 0, -4.6f);

  GachaBookRow::Books Books() const;
  Place PlaceOf(const Ref<GachaBookResultView>& book) const;
  static void Land(const Ref<GachaBookResultView>& book);
};

}  // namespace Varek::View::Gacha
