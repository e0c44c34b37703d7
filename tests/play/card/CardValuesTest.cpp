/*
 * Feeds numbers straight into the labels, gauges and skill rows of a card and checks the texts,
 * bar widths and visible lines that come out. The scene named Values wires these views to one
 * controller, which SetUp fetches for the tests to call directly. Calls within a test build on
 * each other: several checks ask what a view still shows after a later call.
 */
#include "game/controller/common/BaseController.h"
#include "game/unseen/CardValuePieces.h"
#include "game/unseen/SkillValuePieces.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

using namespace Varek::View::Card;

class ValueScreen : public BaseController {
 public:
  WIRED(CostMoneyValue, money);
  WIRED(AfterLevelValue, level);
  WIRED(StatusValue, status);
  WIRED(ExpPercentageGauge, gauge);
  WIRED(QuestSkillExpGauge, ratio);
  WIRED(CardDetailSkillDetailParts, skills);
};
SCENE("Values", ValueScreen);

struct CardValues : PlayFixture {
  void SetUp() override {
    Start("Values");
    screen = BaseController::GetController<ValueScreen>("Values");
  }
  static float BarOf(const PercentGauge& gauge) {
    return gauge.GetObject().Child("expGaugeNormalBar")->GetTransform().Size().x;
  }

  Ref<ValueScreen> screen;
};

TEST_F(CardValues, ARiseShowsByItsColourAndNoValueChangesNothing) {
  for (const auto& [money, text] : {std::pair{0, "0"}, {-1, "0"}, {1500, "<color=#B42F00FF>1,500</color>"}}) {
    screen->money->SetMoneyValueView(money);
    EXPECT_EQ(screen->money->GetText(), text);
  }
  screen->level->SetAfterLevelValueView(50, 50, "382F28");
  EXPECT_EQ(screen->level->GetText(), "<color=#382F28>50</color>");
  // 55 is above the current 50 and so takes the colour of a rise instead of the one passed in; -1
  // then leaves both text and level at 55.
  for (const int level : {55, -1}) screen->level->SetAfterLevelValueView(level, 50, "382F28");
  EXPECT_EQ(screen->level->GetText(), "<color=#B42F00>55</color>");
  EXPECT_EQ(screen->level->AfterLevel(), 55);

  screen->status->SetStatusValueView(1, 2000, 3, 4, true, false);
  // One negative value, the -8, is enough for the whole call to be ignored: attack keeps its "-"
  // and defence its 2,000 instead of turning into 5 and 6.
  screen->status->SetStatusValueView(5, 6, 7, -8, false, false);
  SeeText("status/attackPowerValueText", "-");
  SeeText("status/defencePowerValueText", "2,000");
}

TEST_F(CardValues, GaugesDrawTheirShare) {
  screen->gauge->SetQuestSkillExpPercentGaugeBar(100, false, true);
  for (const int percent : {48, -1}) screen->gauge->SetQuestSkillExpPercentGaugeBar(percent, false, false);
  EXPECT_FLOAT_EQ(BarOf(*screen->gauge), 49.5f);
  EXPECT_EQ(screen->gauge->PercentageValue(), 48);
  // The text is still that of the first call, the only one with true as its last argument, while
  // bar and value have moved on to 48.
  SeeText("gauge", "100%");

  screen->ratio->SetQuestSkillExpPercentGaugeBar(12.5f, 0);
  EXPECT_EQ(BarOf(*screen->ratio), 0);
  SeeText("ratio", "12.5%");
  screen->ratio->SetQuestSkillExpPercentGaugeBar(30, 30);
  SeeText("ratio", "MAX");
}

TEST_F(CardValues, AStackShowsTheRowsAndLinesOfItsCard) {
  const SkillRowValues skill{.name = "Long Reach",
                             .detail = "Strikes one foe.\\nAnd another.",
                             .sp = 12,
                             .attackRange = "One foe",
                             .level = 3,
                             .maxLevel = 15,
                             .nextLevelExp = 1200,
                             .expPercent = 40,
                             .leadTime = 75,
                             .duration = 3630};
  screen->skills->SetWeaponSkillDetailView({skill, skill, skill});
  SeeText("cardDetailGvgSupportSkillDetailParts/skillDetailValue", "Strikes one foe.\nAnd another.");
  SeeNo("cardDetailGvgSupportSkillDetailParts/useLine");
  Pass(0.1);
  Shot("weapon");
  screen->skills->SetWeaponSkillDetailView({skill, skill});
  SeeNo("cardDetailGvgSupportSkillDetailParts");

  screen->skills->SetArtSkillDetailView({skill, skill});
  SeeNo("levelLine");
  Pass(0.1);
  Shot("art");
  SeeText("cardDetailGvgSkillDetailParts/skillLeadTimeValue/minutesValueText", "1");
  SeeText("cardDetailGvgSkillDetailParts/skillDurationTimeValue/secondsValueText", "30");
  // 3630 seconds are one hour, no minutes and 30 seconds, and the minutes, being 0, lose their
  // heading. The 75 above are 1 minute and 15 seconds.
  SeeNo("skillDurationTimeValue/minutesHeadingText");
}

}  // namespace
}  // namespace Play
