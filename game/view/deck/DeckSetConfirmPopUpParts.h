#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/model/deck/DeckRepositories.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/deck/job/SupportJobParts.h"
#include "game/view/deck/status/DeckPowerView.h"
#include "game/view/quest_out_battle/party/QuestDeckButtons.h"

namespace Varek::View::Deck {

// The tiles of one kind of slot, under their heading.
class DeckConfirmCards : public Component {
 public:
  // Without a card the slot shows that picture, and takes no tap.
  void Add(const Ptr<Model::Card::CardModel>& card, const SpritePtr& emptyIcon = {});

 private:
  WIRED_TEMPLATE(CardView, cardPartsTemplate);
};

class DeckConfirmSupportJobs : public Component {
 public:
  void Add(const Ptr<CharacterModel>& job);

 private:
  WIRED_TEMPLATE(SupportJobParts, supportJobPartsTemplate);
};

class DeckConfirmSlots : public Component {
 public:
  WIRED(DeckConfirmCards, weaponCardParts);
  WIRED(DeckConfirmCards, protectorCardParts);
  WIRED(DeckConfirmCards, artCardParts);
  WIRED(DeckConfirmSupportJobs, supportJobParts);
};

class DeckConfirmScrollView : public ScrollView {
 public:
  WIRED_AS(DeckConfirmSlots, slots, "content");
};

// The deck that the player is about to take into battle, with a way to edit it.
class DeckSetConfirmPopUpParts : public PopupView {
 public:
  struct InitData {
    Ptr<DeckModel> deckModel;
  };

  bool SetData(const BaseInitialData& data) override;
  void SetUI(const Ptr<DeckModel>& deck);

 private:
  void OnStart() override { StartTask(SetScrollView()); }
  Routine SetScrollView();
  void ShowCards(const std::vector<Ptr<Model::Card::CardModel>>& cards, int weaponSlots);
  void ShowSupportJobs(const std::vector<SupportJobModel>& chosen, int slots);

  WIRED(Text, deckSetNameValueText);
  WIRED(JobParts, jobParts);
  WIRED(Text, characterNameValueText);
  WIRED(Image, deckGvgUsedIcon);
  WIRED(DeckPowerView, power);
  WIRED(Text, characterMaxHpValueText);
  WIRED(Text, characterAttackPowerValueText);
  WIRED(Text, characterDefencePowerValueText);
  WIRED(Text, characterMagicAttackPowerValueText);
  WIRED(Text, characterMagicDefencePowerValueText);
  WIRED(DeckConfirmScrollView, scrollView);
  WIRED(HidePagePopupButton, closeButton);
  WIRED(QuestDeckEditButton, questDeckEditButton);
  int deckDataId{};
};

}  // namespace Varek::View::Deck

namespace Varek {
using View::Deck::DeckSetConfirmPopUpParts;
}  // namespace Varek
