// Steps through the shaders and the effects over the picture. With SHOTS=folder it leaves docs/effects.webp.
#include "engine/ui/Looks.h"
#include "game/view/effect/BlendColor.h"
#include "game/view/effect/CameraEffectPlayers.h"
#include "game/view/effect/EndingEffect.h"
#include "game/view/effect/MeshEffects.h"
#include "game/view/effect/UGUIDissolveShaderController.h"
#include "game/view/effect/UGUIShaderControllers.h"
#include "tests/play/PlayFixture.h"

namespace Play {

using namespace View::Effect;

struct EffectSheet : PlayFixture {
  void SetUp() override {
    Return();
    StartAtTitle();
    See("topStartParts");
    Pass(3);
    sheet = Make(R"({"layer": "PopupUI", "at": "stretch"})");
  }
  Ref<SceneObject> Make(const std::string& look) {
    const auto object = SceneObject::Create("piece", sheet.Get());
    Looks::Apply(*object, Json::Parse(look).value(), "the sheet of effects");
    return object;
  }

  // A row of one picture at the start, on the way and at the end of a shader's value.
  template <class Driver, class Value>
  void ShowRow(float y, const std::string& material, Authored<Value> Driver::* field, std::array<Value, 3> values) {
    for (int i = 0; i < 3; i++) {
      const auto object = Make(R"({"sprite": "portrait", "size": [210, 210], "material": )" + material + "}");
      object->GetTransform().SetAnchoredPosition({230.0f * static_cast<float>(i - 1), y});
      (*object->AddComponent<Driver>()).*field = values[i];
    }
  }
  template <class T>
  Ref<T> OnWords(float x) {
    const auto object =
        Make(R"({"text": "Clear", "font": 70, "align": "centre middle", "colour": "gold", "size": [300, 100]})");
    object->GetTransform().SetAnchoredPosition({x, -590});
    object->NeedComponent<Text>();
    return object->AddComponent<T>();
  }
  template <class T>
  Ref<T> OverTitle() {
    sheet->Destroy();
    sheet = SceneObject::Create("effect");
    return sheet->AddComponent<T>();
  }
  void Film(const std::string& name, int shots, double step) {
    for (int i = 0; i < shots; i++) Pass(step), Shot(name);
  }

  Ref<SceneObject> sheet;
};

TEST_F(EffectSheet, EachPlaysToItsEnd) {
  Make(R"({"at": "stretch", "sprite": "", "colour": "#281c30"})");
  ShowRow(540, R"({"shader": "Dissolve", "_EdgeColor": "#ff9030"})", &UGUIDissolveShaderController::disp,
          {0, 0.5f, 0.8f});
  ShowRow(310, R"("Glow")", &UGUIGlowShaderController::weaponEffectPower, {0, 0.4f, 1});
  ShowRow(80, R"("GlowWave")", &UGUIGlowWaveShaderController::disp, {0.25f, 0.5f, 1});
  ShowRow(-150, R"({"shader": "TextureMask", "_MaskTex": {"texture": "star"}})", &UGUIMaskShaderController::Tiling,
          {Vector2{1, 1}, {2, 2}, {4, 4}});
  int shone = 0;
  for (const float to : {-0.4f, 0.1f, 1.0f}) {
    const auto object = Make(R"({"sprite": "portrait", "size": [210, 210], "material": "Shine"})");
    object->GetTransform().SetAnchoredPosition({to < 0 ? -230.0f : to < 1 ? 0 : 230, -380});
    object->AddComponent<ShinyChangeValue>()->StartAnimation(-1, to, 0, [&] { shone++; });
  }
  OnWords<OutlineBlur>(-170)->effectColor = Color{1, 0.3f, 0.1f, 0.25f};
  OnWords<BlendColor>(170)->color = Color{0.4f, 1, 0.8f};
  Pass(1.9);
  EXPECT_EQ(shone, 0);
  Film("shaders", 1, 0.2);
  EXPECT_EQ(shone, 3);

  const auto noise = OverTitle<BlockNoise>();
  bool isOver = false;
  sheet->AddComponent<ColiseumBlockNoiseController>()->Play(noise, [&] { isOver = true; });
  Film("block-noise", 2, 0.15);
  Pass(1);
  EXPECT_TRUE(isOver);
  EXPECT_FALSE(noise->IsEnabled());

  const auto blur = OverTitle<RadialBlur>();
  const auto player = sheet->AddComponent<RadialBlurContoroller>();
  player->PlayBlur(blur);
  player->PlayGrayScale(blur);
  Film("radial-blur", 2, 0.3);
  player->StopBlur();
  Pass(1);
  EXPECT_EQ(blur->strength, 0);
  EXPECT_EQ(blur->grayscale, 1);
  EXPECT_TRUE(blur->IsEnabled());

  const auto ending = OverTitle<EndingEffect>();
  ending->Initialize(sheet, Make(R"({"position": [0, 0, -70], "camera": {}})")->GetComponent<Camera>());
  ending->SetLayer(Layer::MainUI);
  ending->Play();
  Film("ending", 1, 0.5);
}

}  // namespace Play
