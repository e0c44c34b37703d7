#pragma once
#include "game/view/voz_tournament_bookie/VozTournamentBookieTopView.h"

namespace Varek::View::VozTournamentBookie {

using BookieBattleData = BookieInfoRes::BookieBattleData;

// One side of a match. A choice can be switched to the other side, but not taken back.
class BetWinnerGuildButton : public BaseButton<IVozTournamentBookieBetEventHandler> {
 public:
  void Init(int battleDataIndex, int guildIndex, const std::string& guildName, int guildDataId);
  void Select(bool value);

 private:
  void Execute(IVozTournamentBookieBetEventHandler& controller) override {
    if (!isSelect) Select(controller.OnClickBetWinnerGuildButton(battleDataIndex, guildIndex, guildDataId));
  }

  WIRED_SELF(CommonButtonView, commonButtonView);
  int battleDataIndex = 0, guildIndex = 0, guildDataId = 0;
  bool isSelect = false;
};

// A match: its two guilds, or in their place what there is to say.
class BetWinnerGuild : public Component {
 public:
  // A guild that is missing leaves its side empty.
  void Initialize(int index, const EntryGuildData* dataA, const EntryGuildData* dataB, int voteGuildDataId,
                  bool isDateValid, const FlagDictionary& flags);
  void SelectGuild(int index, int guildIndex);  // only in its own match
  void ResetGuild();

 private:
  struct GuildParts : Component {
    void Initialize(int battleDataIndex, int side, const EntryGuildData& guild, const FlagDictionary& flags);

    WIRED(Image, guildIconImage);
    WIRED(Image, guildFlag);
    WIRED(Text, qualifierRankText);
    WIRED(BetWinnerGuildButton, betGuildButton);
    WIRED(InteractiveObjectButton, guildIconButton);
  };
  WIRED(Text, descriptionText);
  WIRED_LIST(GuildParts, guildPartsArray, 2);
  WIRED(Text, notBetText);
  int battleDataIndex = 0;
};

// The tab on which the winner of each match of the round is chosen.
class BetWinnerPartsView : public Component {
 public:
  void Initialize(const BookieInfoRes& res, const FlagDictionary& flagDict);
  void SelectGuild(int battleDataIndex, int guildIndex);
  void Show(bool isShown);  // hidden, it forgets what was chosen
  void SetScrollPositionY(float value) { betGuildScrollRect->SetNormalizedPosition({0, value}); }
  float ScrollPositionY() const { return betGuildScrollRect->NormalizedPosition().y; }

 private:
  void SetTexts(const BookieData::BookieInfo& bookieInfo, bool hasMatches);

  WIRED(Text, targetPeriodText);
  WIRED(Text, remainTimeText);
  WIRED(Text, notBetText);
  WIRED(ScrollView, betGuildScrollRect);
  WIRED_TEMPLATE(BetWinnerGuild, betWinnerGuild);
  WIRED(Text, noBattleText);
  std::vector<Ref<BetWinnerGuild>> betWinnerGuildList;
};

}  // namespace Varek::View::VozTournamentBookie
