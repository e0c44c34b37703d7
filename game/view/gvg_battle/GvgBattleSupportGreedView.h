#pragma once
#include "engine/core/scene/Wired.h"
#include "game/Varek.h"

namespace Varek::View::GvgBattle {

// The crowd that cheers for a guild of the championship. It grows and shrinks by single figures, each picked at random.
class GvgBattleSupportGreedView : public Component {
 public:
  enum class SupportRate { None, Small, Middle, Big };

  void SetSupportGreed(SupportRate rate);
  void DisplaySupportGreed(int displayNum);
  void Reset();
  void DisplayParent(bool enable) { parent->GetObject().SetActive(enable); }

 private:
  class Crowd : public Component {
   public:
    WIRED_LIST(SceneObject, objGreedList, 12);
  };

  WIRED(Crowd, parent);
  SupportRate currentSupportRate = SupportRate::None;
};

}  // namespace Varek::View::GvgBattle

namespace Varek {
using SupportRate = View::GvgBattle::GvgBattleSupportGreedView::SupportRate;
}  // namespace Varek
