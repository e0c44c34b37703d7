/*
 * Activates the scene object at the current index and deactivates the others; an index outside the
 * list hides them all.
 */
#pragma once
#include "common/LuskoCommon.h"
#include "engine/core/scene/Wired.h"

namespace LuskoCommon {

// Shows one of its views at a time.
class ViewChanger : public Component {
 public:
  WIRED_LIST(SceneObject, viewList, 0);

  int Current() const { return current; }
  void SetCurrent(int value) {
    current = value;
    UpdateView();
  }
  void UpdateView() {
    for (size_t i = 0; i < viewList.size(); i++)
      if (viewList[i]) viewList[i]->SetActive(static_cast<int>(i) == current);
  }

 private:
  // The authored value shows only once UpdateView is called.
  AUTHORED(int, current, 0);
};

}  // namespace LuskoCommon
