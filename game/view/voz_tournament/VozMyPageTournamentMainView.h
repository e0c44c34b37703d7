#pragma once
#include "engine/motion/Tween.h"
#include "game/view/voz_tournament/VozMyPageTournamentView.h"

namespace Varek::View::VozTournament {

using Data::VozTournament::VozTournamentTopDefine;
using Net::Http::VozTournament::VozTournamentTopMainDataRecord;
using Net::Http::VozTournament::VozTournamentTopTableDataRecord;

// Dissolves one bracket and lets the next one appear, each with a flare.
class VozMyPageTournamentMainAnimView : public Component {
 public:
  using TournamentType = VozTournamentTopDefine::TournamentType;

  static void InitializeAnimView();  // nothing is dissolved

  // Ends when the bracket can't be seen any more.
  Routine Disappear(TournamentType type);
  // From its first step on nothing can be seen, until the bracket comes.
  Routine Appear(TournamentType type);

 private:
  void OnDestroy() override { InitializeAnimView(); }
  Routine PlayEffect(Ref<Particles> effect, double delay);
  void DeleteEffect();  // the next flare cuts it off
  Tween Dissolve(bool isReversed);

  WIRED_TEMPLATE(Particles, best16FlareEffectOut);
  WIRED_TEMPLATE(Particles, best8FlareEffectOut);
  WIRED_TEMPLATE(Particles, best8FlareEffectIn);
  WIRED_TEMPLATE(Particles, best4FlareEffectIn);
  AUTHORED(float, fadeTime, 2.5f);
  Ref<Particles> flare;
};

// The championship's bracket: that of the best 16, 8 or 4. A round's result is drawn once for each player, and so are
// the changes to the next bracket and the champion. Afterwards all of it stands still.
class VozMyPageTournamentMainView : public Component {
 public:
  void Initialize(const VozTournamentTopMainDataRecord& tournamentData, const FlagDictionary& flagDict);
  void InitializeNoTournamentView(const VozTournamentTopMainDataRecord& tournamentData);

 private:
  using Table = VozTournamentTopTableDataRecord;
  using SwapType = VozTournamentTopDefine::TournamentSwapAnimationType;

  Routine Present(VozTournamentTopMainDataRecord data, FlagDictionary flagDict);
  bool IsShowSwapAnimation(const VozTournamentTopMainDataRecord& data) const;
  Ref<VozMyPageTournamentView> LayoutOf(const Table& table) const;  // none for an unknown type
  Ref<VozMyPageTournamentView> ShowTable(const Table& table, const FlagDictionary& flagDict) const;
  static RoutineOf<bool> ShowLines(int tournamentEventId, Table table, Ref<VozMyPageTournamentView> view);
  static Routine ShowVictory(int tournamentEventId, Ref<VozMyPageTournamentView> view);

  WIRED(VozMyPageTournamentView, best16TournamentView);
  WIRED(VozMyPageTournamentView, best8TournamentView);
  WIRED(VozMyPageTournamentView, best4TournamentView);
  WIRED(VozMyPageTournamentMainAnimView, animView);
  WIRED(Text, noTournamentDataWarningText);
};

}  // namespace Varek::View::VozTournament
