#pragma once
#include "engine/render/text/TextLayout.h"
#include "engine/ui/layout/Layout.h"

namespace Engine {

struct Padding {
  float left{}, right{}, top{}, bottom{};
  bool operator==(const Padding&) const = default;
};

// Places the active children one after another.
class LayoutGroup : public Arranger {
 public:
  const Padding& GetPadding() const { return padding; }
  void SetPadding(const Padding& value);
  // Where the children stand when they don't fill the object.
  void SetAlign(AlignX x, AlignY y);

 protected:
  void OnCopied(const Component& original) override;
  std::vector<SceneObject*> Members() const;
  // The corner is the upper left one; it counts from that of the object, y downwards.
  void Place(SceneObject& child, Vector2 corner, Vector2 size) const;

  Padding padding;
  AlignX alignX = AlignX::Left;
  AlignY alignY = AlignY::Top;
};

// A row or a column.
class LinearLayout : public LayoutGroup {
 public:
  float Spacing() const { return spacing; }
  void SetSpacing(float value);
  // Whether the group decides about the children's sizes, by what they want.
  void SetControls(bool width, bool height);
  // Whether the children share what is left over, even when none asks for it.
  void SetExpands(bool width, bool height);

  void Arrange() override;
  Wish WidthWish() const override;
  Wish HeightWish(float width) const override;

 protected:
  explicit LinearLayout(bool isRow) : isRow(isRow) {}
  void OnCopied(const Component& original) override;

 private:
  struct Span {
    float start = 0, length = 0;
  };
  float Gaps(size_t members) const;
  // What each member wants along one axis; for heights, at its width.
  std::vector<Wish> Wishes(const std::vector<SceneObject*>& members, bool isWidth,
                           const std::vector<Span>& widths) const;
  Wish Together(const std::vector<Wish>& wishes, bool isMain) const;
  // Where the members lie along one axis, in a room of that length.
  std::vector<Span> Divide(const std::vector<Wish>& wishes, bool isWidth, float room) const;

  const bool isRow;
  float spacing = 0;
  bool controlsWidth = false, controlsHeight = false;
  bool expandsWidth = false, expandsHeight = false;
};
class HorizontalLayout : public LinearLayout {
 public:
  HorizontalLayout() : LinearLayout(true) {}
};
class VerticalLayout : public LinearLayout {
 public:
  VerticalLayout() : LinearLayout(false) {}
};

// Cells of one size, in rows from the top.
class GridLayout : public LayoutGroup {
 public:
  Vector2 CellSize() const { return cellSize; }
  void SetCellSize(Vector2 value);
  Vector2 Spacing() const { return spacing; }
  void SetSpacing(Vector2 value);
  // 0: as many as fit.
  int Columns() const { return columns; }
  void SetColumns(int value);

  void Arrange() override;
  Wish WidthWish() const override;
  Wish HeightWish(float width) const override;

 protected:
  void OnCopied(const Component& original) override;

 private:
  int ColumnsIn(float width) const;

  Vector2 cellSize{100, 100}, spacing;
  int columns = 0;
};

}  // namespace Engine
