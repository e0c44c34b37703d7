#pragma once
#include "engine/ui/Text.h"
#include "game/event_handler/common/FlagChoice.h"
#include "game/event_handler/voz_tournament/IVozTournamentTopEventHandler.h"
#include "game/net/voz_tournament/VozTournamentRecords.h"
#include "game/view/common/button/BaseButton.h"
#include "game/view/voz_tournament/VozMypageTournamentMainTableBranchView.h"

namespace Varek::View::VozTournament {

using EventHandler::VozTournament::IVozTournamentTopEventHandler;
using Net::Http::VozTournament::VozTournamentTopGuildDataRecord;

class VozMyPageTournamentGuildDetailButton : public BaseButton<IVozTournamentTopEventHandler> {
 public:
  void SetGuildDataId(int value) { guildDataId = value; }

 private:
  void Execute(IVozTournamentTopEventHandler& controller) override { controller.OnGuildDetailButtonClick(guildDataId); }

  int guildDataId{};
};

// A guild in the bracket.
class VozMyPageGuildEntryView : public Component {
 public:
  void Initialize(const VozTournamentTopGuildDataRecord& guildData, const FlagDictionary& flagDict);
  bool IsHighlight() const;
  bool IsVictory() const { return guild.isTournamentVictory; }

  // The round's result.
  void PlayHightlight(bool isAnim);
  // Beside the champion the others of the last round step back.
  void PlayFinishHightlight(bool isAnim);

 private:
  void Flash();

  WIRED(Image, flagImage);
  WIRED(Text, guildNameText);
  WIRED(CanvasGroup, disableCanvasGroup);          // greys it out
  WIRED(CanvasGroup, hightlightCanvasGroup);       // a frame
  WIRED(CanvasGroup, hightlightFrontCanvasGroup);  // a flash over it
  WIRED(VozMyPageTournamentGuildDetailButton, button);
  AUTHORED(float, fadeTime, 0.5f);

  VozTournamentTopGuildDataRecord guild;
};

// A bracket with as many guilds as the round has, in two columns around its lines.
class VozMyPageTournamentView : public Component {
 public:
  void Initialize(const std::vector<VozTournamentTopGuildDataRecord>& guilds, const FlagDictionary& flagDict);

  // The round's winners. False when it waited for them and there were none: nothing follows then.
  RoutineOf<bool> ExecuteBranchAnimation(bool isAnim);
  // Only for a bracket with a champion.
  Routine ExecuteBranchFinishAnimation();
  Routine ExecuteBranchFinishNoAnimation();
  bool HasChampion() const;

 protected:
  void OnCreate() override;

 private:
  std::vector<Vector2> AddColumn(std::span<const VozTournamentTopGuildDataRecord> guilds, bool isLeft,
                                 const FlagDictionary& flagDict);
  void SetFinishHightlight(bool isAnim);
  void DimOtherBranches();

  WIRED(Image, blackFadeImage);
  WIRED(VozMypageTournamentMainTableBranchView, branchView);
  WIRED(CanvasGroup, columns);
  WIRED_TEMPLATE(VozMyPageGuildEntryView, guildEntryViewPrefab);

  std::vector<Ref<VozMyPageGuildEntryView>> entries;  // in the table's order
};

}  // namespace Varek::View::VozTournament
