#pragma once
#include "engine/stage/SpriteRenderer.h"
#include "game/Varek.h"

namespace Varek::View::Background {

// The buildings of an arena, which stand on a tilted ground or lie folded on it, and the clouds above them.
class ArenaBuildings : public Component {
 public:
  // Stands on its object's place, about which it falls.
  class Building : public Component {
   public:
    WIRED(SpriteRenderer, picture);
  };
  // Those of one side. The ones in the middle fall last and rise first.
  class Group : public Component {
   public:
    WIRED(Building, Back);
    WIRED(Building, Center);
    WIRED(Building, Middle);
    WIRED(Building, End);

    std::array<Building*, 4> All() const { return {Back.Get(), Center.Get(), Middle.Get(), End.Get()}; }
  };
  class Ground : public Component {
   public:
    WIRED(Group, Right);
    WIRED(Group, Left);
  };

  WIRED(Ground, BackgroundBattleBuilding);
  WIRED(SpriteRenderer, BackgroundSkyCloud);

  void SetStanding();          // at once
  void SetFolded(float side);  // each group about its inner edge, by so many degrees
  void UnfoldGroups();
  void FoldAway(float cloudTime);
  void Hide() { BackgroundBattleBuilding->GetObject().SetActive(false); }
  void StandUp(float cloudTime);
  void StandUpBuildings();

 private:
  void HideBuildings(float val);
};

}  // namespace Varek::View::Background
