/*
 * Opens the popup that shows a card's details for a weapon, a nightmare and a piece of armour in
 * turn, and checks the words and layout that each kind gets. Cards are searched for in the masters
 * by what they can do, so the test names no card ids. The weapon comes first because the height of
 * its card view is the measure for the nightmare's popup.
 */
#include "game/event_handler/common/CurrentScreen.h"
#include "game/model/card/CardModelRepository.h"
#include "game/view/card_merge/CardDetailPopupView.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

struct CardDetailPopupWalk : PlayFixture {
  // The first card of the masters that the condition holds for.
  static Ptr<CardModel> FindCard(const std::function<bool(const CardModel&)>& condition) {
    // MakeCardModel may give nothing for a master, so the result is tested before the condition
    // looks into it.
    for (const auto& master : CardMstModelRepository::GetAll())
      if (const auto card = CardModelRepository::MakeCardModel(master->cardMstId); card && condition(*card))
        return card;
    ADD_FAILURE() << "The sample game has no such card";
    return {};
  }
  // Waits half a second after the popup is there, so that its opening is over before a test reads
  // positions or taps.
  void Open(CardDetailPopupData data, const std::string& name = ScreenNames::cardDetailPopupName) {
    Varek::CurrentScreen::ShowPopup(name, data);
    SeePopup(name);
    Pass(0.5);
  }
};

TEST_F(CardDetailPopupWalk, EachKindOfCardShowsAllThatItDoes) {
  Start();
  const auto weapon = FindCard([](const CardModel& card) { return card.HasAutoSkill() && card.HasLimitBreakSkill(); });
  int seen = 0, closed = 0;
  // The callbacks write to locals of the test through references, so this popup has to be closed
  // before the test ends.
  Open({.cardModel = weapon,
        .type = CardDetailPopupType::Gacha,
        .resumeAnimatorAction = [&] { seen++; },
        .okAct = [&] { closed++; }});
  SeeWords(weapon->Name());
  SeeWords(fmt::format(":{}", weapon->DeckCost()));
  // Kept for the nightmare below, whose popup must place the same view exactly 50 lower.
  const float tile = ObjectAt("cardView")->GetTransform().AnchoredPosition().y;
  Shot("a weapon with all skills");
  SeeWords(weapon->LimitBreakSkillName());  // behind the others, in reach of a finger
  Tap("okBtn");
  SeeNoPopup();
  // okAct must have run once, and by now the popup has gone.
  EXPECT_EQ(closed, 1);

  const auto nightmare = FindCard([](const CardModel& card) { return card.CardType() == CardType::Art; });
  // Another popup by name, fed with the same kind of data. No callbacks are given, so it must also
  // open and close without them.
  Open({nightmare, CardDetailPopupType::MedalExchange}, "GuildBoxGachaCardDetailPopup");
  SeeWords(nightmare->GvGArtName());
  SeeNo("cardCostlBackgroundImage");
  EXPECT_FLOAT_EQ(ObjectAt("cardView")->GetTransform().AnchoredPosition().y, tile - 50);
  Shot("a nightmare");
  PressBack();

  const auto armour = FindCard([](const CardModel& card) { return card.CardType() == CardType::Protector; });
  // Back to the default popup, which must now show a protector skill where the weapon had its own
  // skills.
  Open({armour, CardDetailPopupType::Mission});
  SeeWords(armour->ProtectorSkillName());
  Shot("a piece of armour");
}

}  // namespace
}  // namespace Play
