/*
 * Feeds the panels of the growth screens directly with cards and previews, without a server call
 * for the growth. Two bare scenes wire them up, one with the panels of the screen and one with
 * those of the popup. What a preview changes is written in the colour B42F00, so the tests look
 * for that code in a text to tell changed values from unchanged ones. The same panels are
 * initialized for one kind of card after another, which also shows whether anything of the former
 * card stays behind.
 */
#include "game/controller/common/BaseController.h"
#include "game/model/card/CardModelRepository.h"
#include "game/view/card/skill/SkillDetailParts.h"
#include "game/view/card_merge/BaseCardFrame.h"
#include "game/view/card_merge/CardMergeMaterial.h"
#include "game/view/card_merge/GrowthPanels.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

using namespace View::CardMerge;

class GrowthScreen : public BaseController {
 public:
  WIRED(BaseCardFrame, baseCardFrame);
  WIRED(CardMergeStatus, cardMergeStatus);
  WIRED(CardMergeSkillStatus, cardMergeSkillStatus);
  WIRED(CardMergeMaterial, cardMergeMaterial);
};
SCENE("GrowthPanels", GrowthScreen);

class GrowthPopupScreen : public BaseController {
 public:
  WIRED(CardMergeStatusParts, cardMergeStatusParts);
  WIRED(View::Card::CardSkillDetailParts, mergeSkills);
  WIRED(View::Card::LimitBreakCardSkillDetailParts, limitBreakSkills);
  WIRED(View::Card::EvolutionCardSkillDetailParts, evolutionSkills);
};
SCENE("GrowthPopup", GrowthPopupScreen);

struct GrowthPanels : PlayFixture {
  // Gives the first card of the masters that meets the condition. Where there is none, the test is
  // marked as failed and the pointer is empty.
  static Ptr<CardModel> FindCard(const std::function<bool(const CardModel&)>& condition) {
    for (const auto& master : CardMstModelRepository::GetAll())
      if (const auto card = CardModelRepository::MakeCardModel(master->cardMstId); card && condition(*card))
        return card;
    ADD_FAILURE() << "The sample game has no such card";
    return {};
  }
};

TEST_F(GrowthPanels, APreviewMarksWhatWillBeDifferent) {
  Start("GrowthPanels");
  const auto screen = BaseController::GetController<GrowthScreen>("GrowthPanels");
  const auto weapon = FindCard([](const CardModel& card) { return card.HasAutoSkill() && card.HasLimitBreakSkill(); });
  // The frame gets a limit break preview, while the other panels show the card as it is until
  // PreMerge.
  screen->baseCardFrame->Initialize(*weapon, CardPreLimitBreakLogDataModel{{.afterLimitBreakCount = 2}});
  screen->cardMergeStatus->Initialize(*weapon);
  screen->cardMergeSkillStatus->Initialize(*weapon);
  // An empty choice must read "0/20" and offer no arrow to the left.
  screen->cardMergeMaterial->Initialize({});
  Pass(1);
  SeeWords("0/20");
  SeeNo("cardGroupLeftArrowButton");
  Shot("a weapon as it is");

  // Half of the values differ from the weapon and half don't, so that both sides of the marking
  // are tested: attack and quest skill rise, while defence, front skill and auto skill stay.
  CardPreMergeDataModel preview;
  // At the highest level the gauge must show its full bar, whatever afterExpPercent says; here it
  // is 40.
  preview.level = weapon->MaxLevel();
  preview.afterExpPercent = 40;
  preview.questSkillLevel = weapon->QuestSkillLevel() + 1;
  preview.frontSkillLevel = weapon->FrontSkillLevel();
  preview.autoSkillLevel = weapon->AutoSkillLevel();
  preview.afterAttack = weapon->Attack() + 5;
  preview.afterDefence = weapon->Defence();
  preview.costMoney = 12'300;
  preview.additionalExp = 4'000;
  screen->cardMergeStatus->PreMerge(preview, *weapon);
  screen->cardMergeSkillStatus->PreMerge(preview, *weapon);
  // Twenty entries share one model, which fills the choice to its limit. The fourth is then
  // replaced by an item, so that both sorts of material are drawn.
  MaterialModels materials(20, MakePtr<MaterialModel>(weapon, nullptr));
  materials[3] = MakePtr<MaterialModel>(nullptr, ItemModelRepository::GetByItemMstId(811));
  screen->cardMergeMaterial->Initialize(materials);
  // Has to follow Initialize, which sets the materials that the preview belongs to.
  screen->cardMergeMaterial->PreMerge(preview, 7);
  SeeWords("12,300");
  // Attack rises by 5 and must be marked, and defence is the same and must not be. The next two
  // lines check the same for the quest skill, one level up, and the unchanged front skill.
  EXPECT_NE(TextOf("cardMergeStatus/afterStatusValue/attackPowerValueText").find("B42F00"), std::string::npos);
  EXPECT_EQ(TextOf("cardMergeStatus/afterStatusValue/defencePowerValueText").find("B42F00"), std::string::npos);
  EXPECT_NE(TextOf("questSkillParts/afterLevelValue").find("B42F00"), std::string::npos);
  EXPECT_EQ(TextOf("gvgSkillParts/afterLevelValue").find("B42F00"), std::string::npos);
  See("cardMergeStatus/experienceGauge/expGaugeMaxBar");
  Pass(0.5);
  Shot("a weapon with its preview");
  Tap("cardGroupRightArrowButton");
  // Time for the scroll. One tap reaches the end, so the arrows change places.
  Pass(1.2);
  See("cardGroupLeftArrowButton");
  SeeNo("cardGroupRightArrowButton");
  screen->cardMergeMaterial->StartMaterialAnimation();
  Pass(0.5);
  Shot("materials burn");

  const auto nightmare = FindCard([](const CardModel& card) { return card.HasLimitBreakArt(); });
  // No preview this time. The panels still hold the weapon's, and Initialize has to clear it and
  // swap the quest skill row for what a nightmare has.
  screen->baseCardFrame->Initialize(*nightmare);
  screen->cardMergeStatus->Initialize(*nightmare);
  screen->cardMergeSkillStatus->Initialize(*nightmare);
  SeeNo("questSkillParts");
  See("unLockedLimitBreakSkillTextObj");
  Pass(1);
  Shot("a nightmare");

  const auto armour = FindCard([](const CardModel& card) { return card.CardType() == CardType::Protector; });
  screen->baseCardFrame->Initialize(*armour);
  screen->cardMergeStatus->Initialize(*armour);
  screen->cardMergeSkillStatus->Initialize(*armour);
  SeeNo("attackPowerValueText");
  See("questSupportSkillParts");
  // The art skill belongs to the nightmare shown just before and must not remain for the armour.
  SeeNo("artSkillParts");
  Pass(1);
  Shot("a piece of armour");
}

TEST_F(GrowthPanels, SkillsAreComparedInTheirRows) {
  Start("GrowthPopup");
  const auto screen = BaseController::GetController<GrowthPopupScreen>("GrowthPopup");
  const View::Card::SkillRowValues skill{.mstId = 5,
                                         .name = "Grand Finale",
                                         .detail = "Makes everybody stronger.",
                                         .sp = 40,
                                         .attackRange = "All allies",
                                         .level = 3,
                                         .maxLevel = 10};
  // Same id and name, but level 3 becomes 4, the cap goes from 10 to 12, and there is some
  // experience. Only the levels may be marked.
  auto better = skill;
  better.level = 4;
  better.maxLevel = 12;
  better.expPercent = 30;
  // A skill with a name and a cap but no level, which the row has to show as not open yet.
  const View::Card::SkillRowValues closed{.mstId = 9, .name = "One More Time", .detail = "Again!", .maxLevel = 4};
  // Before and after in the same order. 60 and 160 are equal in both; the other four values rise,
  // for example 12 to 15.
  screen->cardMergeStatusParts->SetAfterCardMergeStatusView({12, 60, 1'230, 160, 760, 390},
                                                            {15, 60, 1'300, 160, 800, 420});

  // Four rows: one that improves, one that stays, an empty one and one that isn't open. The empty
  // one must vanish together with its dividing line.
  screen->mergeSkills->SetAfterWeaponSkillDetailView({skill, skill, {}, closed}, {better, skill, {}, closed});
  SeeWords("Not open yet");
  SeeNo("mergeSkills/gvgSupportSkillDetailParts");
  SeeNo("mergeSkills/punctuationLine002");
  EXPECT_NE(TextOf("mergeSkills/questSkillDetailParts/levelsText").find("B42F00"), std::string::npos);
  EXPECT_EQ(TextOf("mergeSkills/gvgSkillDetailParts/levelsText").find("B42F00"), std::string::npos);

  screen->limitBreakSkills->SetAfterProtectorSkillDetailView(skill, better);
  // Another id and name at the same level, so here it is the name that must be marked and not the
  // level.
  auto other = skill;
  other.mstId = 6;
  other.name = "Grander Finale";
  // Before there is only a gvg skill. Afterwards that skill is another one, id 6 instead of 5, and
  // a quest skill has been added.
  screen->evolutionSkills->SetWeaponSkillDetailView({.gvg = skill}, {.quest = skill, .gvg = other});
  screen->evolutionSkills->SetEvolutionSkillViewChange(true);
  SeeNo("evolutionSkills/afterParts/questSkillDetailParts");  // a skill that it did not have
  EXPECT_NE(TextOf("afterParts/gvgSkillDetailParts/skillNameValue").find("B42F00"), std::string::npos);
  Pass(0.2);
  Shot("rows");
}

}  // namespace
}  // namespace Play
