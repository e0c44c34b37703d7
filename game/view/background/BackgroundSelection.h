#pragma once
#include "game/data/gvg_battle/GvgBattleRecords.h"
#include "game/view/background/BackgroundCrackProduction.h"
#include "game/view/background/FoldingBackground.h"

namespace Varek::View::Background {

// The stages of the tournament. At the end of their opening the glass before the picture breaks, while the music is
// silent; each does so only a few times in a row on a device.
class BackgroundSelection : public FoldingBackground {
 public:
  int NeedOpeningTime() const override { return 50; }
  void EndOpening() override;

 protected:
  using Count = int Data::GvgBattle::GvgOpeningActionCountValue::*;

  void OnDestroy() override;
  bool MayBreak(Count count, int limit) const;
  // Goes on with the opening's own end.
  Callback<> SelectionAction(Count count, const char* name, const BackgroundOpening& opening);

  virtual void Break(const BackgroundOpening& opening, Callback<> done) = 0;
  virtual float WaitAfterBreak() const { return 3; }
  virtual bool ClockGoesOn() const { return true; }
  virtual void StopSelectionSE() const = 0;

 private:
  Routine PlaySelectionAction(Count count, const char* name, BackgroundOpening opening);
  Routine FadeBGM(bool isFadeOut, float time);
  void SetClock(bool isRunning);

  TaskHandle selectionAction;
  Callback<> afterSelectionAction;
};

// One that is whole until it breaks.
class BackgroundSelectionOfGlass : public BackgroundSelection {
 public:
  void DisableOpening(bool disable, bool isCompleteAction) override;
  void PlayOpening(BackgroundOpening opening) override;

 protected:
  struct Stage {
    Count count;
    int limit;
    const char* name;  // in the log
    SoundPlayData (Config::Common::ICharacterSoundConfig::*sound)() const;
  };
  virtual const Stage& Traits() const = 0;
  virtual CrackProductionBase& Production() const = 0;

 private:
  void Break(const BackgroundOpening& opening, Callback<> done) override;
  void StopSelectionSE() const override;
};

class BackgroundSelectionFirst : public BackgroundSelectionOfGlass {
 private:
  const Stage& Traits() const override;
  CrackProductionBase& Production() const override { return *CrackProduction; }

  WIRED(BackgroundCrackProduction, CrackProduction);
};

class BackgroundSelectionSecond : public BackgroundSelectionOfGlass {
 private:
  const Stage& Traits() const override;
  CrackProductionBase& Production() const override { return *CrackProduction; }

  WIRED(BackgroundCrackProductionSecond, CrackProduction);
};

}  // namespace Varek::View::Background
