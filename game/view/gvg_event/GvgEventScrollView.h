#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/Varek.h"

namespace Varek::View::GvgEvent {

// A long list of the guilds' events. Whenever it comes into sight it begins at its top.
class GvgEventScrollView : public ScrollView {
 public:
  float AnchoredPosition() const { return Content()->GetTransform().AnchoredPosition().y; }
  void ResetPosition();
  // Goes there once the rows that have just been filled have their places.
  void SetPos(float anchoredPosition);

 protected:
  void OnEnable() override;

 private:
  void GoTo(float anchoredPosition);
  Routine Settle(float anchoredPosition);
  TaskHandle settling;
};

}  // namespace Varek::View::GvgEvent
