#pragma once
#include "engine/core/scene/Wired.h"
#include "game/Varek.h"

namespace Varek::View::Common {

// A finger that points at one step of the way to an extra mission. It shows itself while the player is led that way;
// who goes back to an earlier step has left it. Scene data says which step it is:
//
//   "questCursor": {"at": "top", "extraMissionEventId": 1, "navigationType": 1, "order": 2}
class ExtraMissionNavigationView : public Component {
 public:
  struct InitialData {
    int extraMissionEventId{};
    int navigationType{};  // an ExtraMissionModel::NavigationType
    bool isMypage{};       // shows on the home screen only
    int order{};
  };

  void Initialize(const InitialData& data);
  Ref<SceneObject> ExtraMissionNaviCursor() const { return extraMissionNaviCursor; }

 protected:
  void OnUpdate() override;

 private:
  bool IsOnTheWay() const;

  WIRED(SceneObject, extraMissionNaviCursor);
  AUTHORED(int, extraMissionEventId, 0);
  AUTHORED(int, navigationType, 0);
  AUTHORED(bool, isMypage, false);
  AUTHORED(int, order, 0);
  bool isShow = false;
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::ExtraMissionNavigationView;
}  // namespace Varek
