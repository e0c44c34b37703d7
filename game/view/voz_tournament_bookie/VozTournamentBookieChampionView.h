#pragma once
#include "game/view/voz_tournament_bookie/VozTournamentBookieTopView.h"

namespace Varek::View::VozTournamentBookie {

// A guild that can be chosen as the champion, unless it is out or the player has voted.
class BetChampionGuild : public BaseButton<IVozTournamentBookieBetEventHandler> {
 public:
  void Initialize(const EntryGuildData& guildData, bool isButtonInteractable, const FlagDictionary& flags);
  void UpdateSelectView(int selectGuildDataId);  // 0: none is chosen
  void Reset() { UpdateSelectView(0); }

 private:
  void Execute(IVozTournamentBookieBetEventHandler& controller) override {
    SetBetNumber(controller.OnClickBetChampionGuild(guildDataId));
  }
  void SetButtonInteractable(bool value);
  void SetNoSelectImage(bool value) { noSelectImage->SetActive(isLose || value); }
  void SetBetNumber(int number);

  WIRED(Image, guildIconImage);
  WIRED(Image, guildFlagImage);
  WIRED(Text, qualifierRankText);
  WIRED(Text, guildNameText);
  WIRED(SceneObject, noSelectImage);
  WIRED(SceneObject, betIconImage);  // an earlier vote of the player's
  struct SelectParts : Component {
    WIRED(Text, betNumberText);
  };
  WIRED(SelectParts, selectParts);
  int guildDataId = 0;
  bool initButtonInteractable = false, isLose = false;
};

// The tab on which one of all guilds is chosen.
class BetChampionPartsView : public Component {
 public:
  void Initialize(const BookieData::BookieInfo* bookieInfo, const std::vector<EntryGuildData>& entryGuildDataArray,
                  const FlagDictionary& flagDict);
  void UpdateSelectView(int selectGuildDataId);
  void Show(bool isShown);  // hidden, it forgets what was chosen
  void SetScrollPositionY(float value) { betGuildScrollRect->SetNormalizedPosition({0, value}); }
  float ScrollPositionY() const { return betGuildScrollRect->NormalizedPosition().y; }

 private:
  void SetTexts(const BookieData::BookieInfo& bookieInfo);

  WIRED(Text, remainTimeText);
  WIRED(Text, notBetText);
  WIRED(ScrollView, betGuildScrollRect);
  WIRED_TEMPLATE(BetChampionGuild, betChampionGuild);
  WIRED(Text, secondTimeText);
  std::vector<Ref<BetChampionGuild>> betChampionGuildList;
};

}  // namespace Varek::View::VozTournamentBookie
