/*
 * Shows one card of each of three kinds on a screen made for the test and checks which rows of its
 * details are there. The same two views serve for the three cards in turn, so a row left over from
 * the card before would be found by the checks on absent rows.
 */
#include "game/controller/common/BaseController.h"
#include "game/model/card/CardModelRepository.h"
#include "game/view/medal_trade/MedalTradeSkillDetailParts.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

class BestCardScreen : public BaseController {
 public:
  WIRED(MedalTradeStatusView, status);
  WIRED(MedalTradeSkillDetailParts, skills);
};
SCENE("BestCard", BestCardScreen);

struct MedalTradeSkills : PlayFixture {};

TEST_F(MedalTradeSkills, ACardShowsTheRowsOfItsKind) {
  Start("BestCard");
  const auto screen = BaseController::GetController<BestCardScreen>("BestCard");
  // Takes the first card in the repository that meets the condition. FAIL returns from this lambda
  // alone, so the checks after a failed call still run, on whatever the screen last showed.
  const auto show = [&](auto condition) {
    for (const auto& master : CardMstModelRepository::GetAll()) {
      const auto card = CardModelRepository::MakeCardModel(master->cardMstId);
      if (!card || !condition(*card)) continue;
      screen->status->Show(*card);
      screen->skills->Show(*card);
      Pass(0.1);
      Shot(card->Name());
      return;
    }
    FAIL() << "The sample game has no such card";
  };
  show([](const CardModel& card) { return card.CardType() == CardType::Protector; });
  SeeNo("attackPowerValueText");
  SeeNo("gvgSkillParts");
  SeeNo("costValue");
  See("questSupportSkillParts/skillNameValue");

  show([](const CardModel& card) { return card.CardType() == CardType::Art; });
  See("attackPowerValueText");
  See("gvgSkillParts/skillDurationTimeValue");
  SeeNo("costValue");
  SeeNo("questSupportSkillParts");

  // HasAutoSkill narrows the choice, as the rows of gvgSupportSkillParts are expected below.
  show([](const CardModel& card) { return card.CardType() == CardType::Weapon && card.HasAutoSkill(); });
  See("costValue");
  See("gvgSkillParts/skillAttackRangeValue");
  See("gvgSupportSkillParts/skillNameValue");
  SeeNo("skillDurationTimeValue");
  SeeNo("levelLine");
}

}  // namespace
}  // namespace Play
