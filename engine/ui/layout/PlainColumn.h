#pragma once
#include "engine/ui/layout/Layout.h"

namespace Engine {

// Places what no scene data has placed yet: one below the other, so that a screen can be used the day its class is
// written. Where there is too little room it goes on in further columns and gets smaller.
class PlainColumn : public Arranger {
 public:
  // Without members of its own it arranges all children.
  void Add(SceneObject& member, bool continuesRow);
  // The object keeps its size; otherwise it gets that of the column.
  void KeepSize() { keepsSize = true; }
  // It belongs to a whole screen, and leaves room for the bars that many have at their upper and lower ends.
  void FillScreen() { keepsSize = isScreen = true; }
  // A panel that is seen as long as the column has something to place.
  void SetPanel(const Ref<Component>& value) { panel = value; }

  // Scene data has sized an object and perhaps placed it: its columns leave that alone from now on.
  static void TakeOver(SceneObject& object, bool isPlaced);
  // Ends the columns of an object and of everything below it; what they had placed stands in the middle of its parent.
  static void Dissolve(SceneObject& object);

  bool IsEmpty() const { return Rows().empty(); }  // nothing is left for it to place
  bool ShowsPanel() const { return panel && panel->IsEnabled(); }

  void Arrange() override;
  Wish WidthWish() const override;
  Wish HeightWish(float width) const override;

 protected:
  void OnCopied(const Component& original) override;

 private:
  struct Member {
    Ref<SceneObject> object;
    bool continuesRow = false;
  };
  struct Row {
    std::vector<SceneObject*> objects;
    Vector2 size;
  };
  using Column = std::vector<Row>;
  Column Rows() const;
  static Vector2 SizeOf(const Column& rows);
  static std::vector<Column> Divide(const Column& rows, int count);
  void Place(const Column& rows, const Rect& area, float scale) const;
  void PlaceIntoRoom(const Column& rows, Vector2 room) const;

  std::vector<Member> members;
  std::vector<Ref<SceneObject>> placed;  // children that came without being members, and have a place of their own
  bool hasMembers = false, keepsSize = false, isScreen = false;
  Ref<Component> panel;
};

}  // namespace Engine
