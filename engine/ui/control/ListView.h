#pragma once
#include <functional>

#include "engine/ui/control/ScrollView.h"

namespace Engine {

class ListView;

// Answers what a list shows. Cells are asked for again and again while the player scrolls.
class IListSource {
 public:
  virtual int CellCount(ListView& list) = 0;
  // Its height; its width where the list lies.
  virtual float CellSize(ListView& list, int index) = 0;
  // Takes a cell from the list and fills it.
  virtual Ref<SceneObject> CellAt(ListView& list, int index) = 0;

 protected:
  ~IListSource() = default;
};

// A scroll view for any number of rows: only those that can be seen exist, and they are used again for others.
//
//   list->Show<ItemRow>(rowTemplate, items.size(), [this](ItemRow& row, int index) { row.Show(items[index]); });
class ListView : public ScrollView {
 public:
  struct Cell {
    int index = 0;
    Ref<SceneObject> object;
  };

  template <class Row, class Fill>
  void Show(const Ref<Row>& original, int count, Fill fill) {
    ShowCells(&original->GetObject(), count,
              [fill = std::move(fill)](SceneObject& cell, int index) { fill(*cell.GetComponent<Row>(), index); });
  }

  // The source is asked as long as the component that implements it lives.
  template <class T>
  void SetSource(T* source) {
    SetSource(Ref<IListSource>(source, source));
  }
  void SetSource(const Ref<IListSource>& value);

  // A cell that the list has no more use for, or a new copy. Of several kinds of cell each has its own original.
  Ref<SceneObject> TakeCell(const Ref<SceneObject>& original);
  template <class Row>
  Ref<Row> TakeCell(const Ref<Row>& original) {
    return TakeCell(Ref<SceneObject>(&original->GetObject()))->template GetComponent<Row>();
  }

  // Asks for everything anew. 0 shows the beginning, 1 the end.
  void Reload(float position = 0);
  // The same, but what the player sees stays where it is; after cells were added at the end, say.
  void Resize();
  // Fills the visible cells anew; their number and sizes are as before.
  void Refresh();

  // Brings the beginning of the cell to that of the window; at once, or in a glide of some seconds.
  void JumpTo(int index, double seconds = 0);
  // From the beginning of the content, in units.
  float Offset() const;
  void SetOffset(float value);
  float OffsetOf(int index) const { return offsets.empty() ? 0 : offsets[static_cast<size_t>(index)]; }
  int CountCells() const { return static_cast<int>(offsets.size()) - 1; }
  const std::vector<Cell>& VisibleCells() const { return cells; }  // in their order

  // Margins before the first and after the last cell, and what lies between two.
  void SetSpacing(float value, float before = 0, float after = 0);
  // When a glide gets slow, the nearest cell comes to the beginning of the window.
  void SetSnapping(bool value) { isSnapping = value; }
  void Snap();

 protected:
  void OnLateUpdate() override;
  void OnScrolled() override { UpdateCells(); }
  void OnCopied(const Component& original) override;

 private:
  class Rows;
  struct Spare {
    Ref<SceneObject> original, object;
  };

  void ShowCells(const Ref<SceneObject>& original, int count, std::function<void(SceneObject&, int)> fill);
  bool IsLying() const { return IsHorizontal() && !IsVertical(); }
  float Window() const;
  void Measure();
  void UpdateCells();
  Cell MakeCell(int index);
  void Place(const Cell& cell) const;
  void PutAway(Cell& cell);
  Routine Glide(float to, double seconds);

  Ref<IListSource> source;
  std::shared_ptr<IListSource> rows;  // of Show
  std::vector<float> offsets{0};      // of each cell, and the end
  std::vector<Cell> cells;
  std::vector<Spare> inUse, spares;
  float spacing = 0, before = 0, after = 0;
  bool isSnapping = false, isUpdating = false;
  TaskHandle glide;
};

}  // namespace Engine
