#pragma once
#include "game/view/voz_tournament_bookie/VozTournamentBookieTopView.h"

namespace Varek::View::VozTournamentBookie {

using Config::VozTournamentBookie::HistoryStatus;

// A line of a vote: a guild with its rank or result, or a number.
class BetHistoryText : public Component {
 public:
  void InitBetChampion(const BookieHistoryRes::ChampionPredictionGuild& guild, HistoryStatus status,
                       const FlagDictionary& flags);
  void InitBetWinner(const BookieHistoryRes::WinnerPredictionGuild& guild, HistoryStatus status,
                     const FlagDictionary& flags);
  void InitNumber(const std::string& title, int number, const Color& color);

 private:
  void SetGuild(const std::string& name, int countryCode, const FlagDictionary& flags);

  WIRED(Image, guildFlagImage);
  WIRED(Text, titleText);
  WIRED(Text, rankText);  // for the first two
  WIRED(Text, detailText);
};

// A vote: the guilds on the left, what it has cost and brought on the right.
class BetHistory : public Component {
 public:
  void InitChampion(const BookieHistoryRes::ChampionPredictionHistory& data, const FlagDictionary& flagDict);
  void InitWinner(const BookieHistoryRes::WinnerPredictionHistory& data, const FlagDictionary& flagDict);

 private:
  void InitNumbers(const BookieHistoryRes::PredictionHistory& data);

  WIRED(Text, resultTitleText);
  WIRED(Text, periodText);
  struct TextContents : Component {
    WIRED(SceneObject, betTextContent);
    WIRED(SceneObject, numberTextContent);
  };
  WIRED(TextContents, contents);
  WIRED_TEMPLATE(BetHistoryText, guildText);
  WIRED_TEMPLATE(BetHistoryText, numberText);
};

// All votes of the championship, in a tab for each kind.
class BookieHistoryView : public Component {
 public:
  Routine Initialize(BookieHistoryRes res, FlagDictionary flagDict);
  void SetBetTargetIndex(int index);

 private:
  void SetBetTarget(int index);

  WIRED_TEMPLATE(BetHistory, betHistory);
  struct BetParts : Component {
    WIRED(ScrollView, scrollRect);
    WIRED(BetTargetTabButton, targetTabButton);
    bool isHistoryEnable = false;
  };
  WIRED_LIST(BetParts, betPartsArray, 2);
  WIRED(Text, bookieNotHistoryText);
};

}  // namespace Varek::View::VozTournamentBookie
