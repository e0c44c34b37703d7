/*
 * Sets values on card sheets that are built from nothing but an object and a component, and reads
 * back the texts and the objects that are switched on. The first test covers which values are
 * taken or refused, and the second what each sheet shows before it is given anything.
 */
#include "game/model/card/CardModelRepository.h"
#include "game/unseen/SampleSheets.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

using namespace View::CardMerge;

struct ValueSheets : PlayFixture {
  template <class T>
  static Ref<T> Make() {
    return SceneObject::Create("sheet")->AddComponent<T>();
  }
};

TEST_F(ValueSheets, RefusedValuesLeaveWhatIsThere) {
  Start();
  const auto status = Make<CardStatus>();
  // The flag picks the value: false shows the first number plainly, true shows the second one in
  // colour.
  status->Set("levelValueText", false, 5, 6);
  EXPECT_EQ(status->Words("levelValueText"), "5");
  status->Set("levelValueText", true, 5, 6);
  EXPECT_EQ(status->Words("levelValueText"), "<color=#B42F00>6</color>");
  status->Set("levelValueText", true, 0, 6);
  EXPECT_EQ(status->Words("levelValueText"), "<color=#B42F00>6</color>");
  // A bar just short of the total isn't full, while 0 of 0 counts as full.
  const std::tuple<float, float, bool> gauges[] = {{99.5f, 100, false}, {100, 100, true}, {0, 0, true}};
  for (const auto& [value, total, isFull] : gauges) {
    status->SetExpPercentGaugeBar(value, total);
    EXPECT_EQ(status->ObjectNamed("expGaugeMaxBar").IsActiveSelf(), isFull) << value;
  }
  // Still the width from the first round, 99.5 of 100: the full rounds switch on the other bar and
  // leave this one alone.
  EXPECT_FLOAT_EQ(status->ObjectNamed("expGaugeNormalBar").GetTransform().Size().x, 198 * 0.995f);
  status->SetEvolutionCountImage(0);
  EXPECT_FALSE(status->ObjectNamed("evolutionOnIconList0").IsActiveSelf());
  EXPECT_TRUE(status->ObjectNamed("evolutionOnIconList3").IsActiveSelf());

  const auto skills = Make<CardSkillStatus>();
  skills->Initialize();
  EXPECT_EQ(skills->Words("questSkillMaxLevelValueText"), "88");
  // An empty text is a value like any other here and clears the field.
  skills->Set("gvgSupportSkillNameValueText", std::string());
  EXPECT_EQ(skills->Words("gvgSupportSkillNameValueText"), "");
  // With no card to compare against, the "before" half is hidden and only the "after" half is
  // filled.
  skills->SetDeckStatusConfirmViewType(nullptr, *CardModelRepository::MakeCardModel(101));
  EXPECT_FALSE(skills->ObjectNamed("beforeQuestSkillParts").IsActiveSelf());
  EXPECT_EQ(skills->Words("afterQuestSkillNameValueText"), CardModelRepository::MakeCardModel(101)->QuestSkillName());
}

TEST_F(ValueSheets, EachSampleFillsItself) {
  Start();
  const auto popup = Make<AfterEvolutionPopUpParts>();
  const auto caps = Make<LimitBreakSkillDetailParts>();
  const auto base = Make<EvolutionBaseCardStatus>();
  const auto details = Make<EvolutionDetailPopupParts>();
  const auto confirmation = Make<EvolutionCardSkillConfirmParts>();
  // Nothing is set by hand; a moment of running is what lets the sheets fill in their samples.
  Pass(0.1);
  EXPECT_EQ(popup->Words("backSkillUseSpValueText"), "00");
  EXPECT_EQ(caps->Words("afterGvgSkillMaxLevelValue"), "Lv.66");
  EXPECT_EQ(base->Words("levelMaxValueText"), "/ <color=#B42F00>999</color>");
  EXPECT_EQ(details->Words("afterQuestSkillLevelValueText"), "Lv18");
  confirmation->SetEvolutionValueChenge(true);
  const auto isShown = [&](const char* element) {
    return confirmation->gvgSkillParts->ObjectNamed(element).IsActiveSelf();
  };
  EXPECT_TRUE(isShown("afterGvgSkillNameValueText"));
  EXPECT_TRUE(isShown("gvgSkillSpValueText")) << "the second change has the last word";
  EXPECT_FALSE(isShown("afterGvgSkillSpValueText"));
}

}  // namespace
}  // namespace Play
