#pragma once
#include "game/view/background/ArenaBuildings.h"
#include "game/view/background/BackgroundSelection.h"

namespace Varek::View::Background {

// The last stage of the tournament. Its opening shows the ordinary field as the picture of a book, which bursts; the
// real field stands behind it. Without that opening it stands from the start.
class BackgroundSelectionThird : public BackgroundSelection {
 public:
  Routine SetupAsync(Ref<DataAsset::GvgBattleResourceData> gvgBattleResourceData, int backgroundType,
                     Callback<> callback) override;
  void DisableOpening(bool disable, bool isCompleteAction) override;
  void PlayOpening(BackgroundOpening opening) override;
  void BigOff() override;

 private:
  class Book : public Component {
   public:
    class Page : public Component {
     public:
      WIRED(SpriteRenderer, picture);
    };
    WIRED(Page, tranBookFloorLeft);
    WIRED(Page, tranBookFloorRight);
    WIRED_LIST(SpriteRenderer, wall, 3);
    WIRED(SpriteRenderer, bookBackgroundBattleSky);

    std::vector<Ref<SpriteRenderer>> Pictures() const {  // of the ordinary field
      return {wall[0], wall[1], wall[2], tranBookFloorLeft->picture, tranBookFloorRight->picture};
    }
  };

  void OnDestroy() override;
  Routine LoadBeforeImage();
  void ShowBook(bool isShown);
  void TurnPages(float left, float right, float seconds);
  void ChangeBackground();

  void FoldAway(float seconds) override { arena->FoldAway(seconds); }
  void HideFolded() override { arena->Hide(); }
  void StandUp(float cloudTime) override;
  bool IsSkyShownOnField() const override { return true; }

  void Break(const BackgroundOpening& opening, Callback<> done) override;
  float WaitAfterBreak() const override { return 1; }
  bool ClockGoesOn() const override { return false; }
  void StopSelectionSE() const override;

  WIRED(Book, bookField);
  WIRED(ArenaBuildings, arena);
  WIRED(SceneObject, BackgroundBattleUnderFloor);
  WIRED(BackgroundCrackProductionThird, CrackProduction);
  Ref<SceneObject> currentBackgroundBattleSky;  // the real one
  bool isBook{};
};

}  // namespace Varek::View::Background
