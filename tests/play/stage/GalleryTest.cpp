// Steps through every rig, motion, effect and background. With SHOTS=folder it leaves the pictures of docs/gallery.md.
#include "engine/effects/Effect.h"
#include "engine/stage/SpriteRenderer.h"
#include "engine/ui/looks/Looks.h"
#include "engine/ui/looks/SceneFiles.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/asset_bundle/background/BackgroundAssetLoader.h"
#include "game/asset_bundle/battle_effect/BattleEffectAssetLoader.h"
#include "game/asset_bundle/card/CardAssetLoader.h"
#include "game/data_asset/QuestBattleResources.h"
#include "game/view/quest_battle/CoolTimeOnAvatarView.h"
#include "tests/play/stage/Cast.h"

namespace Play {
namespace {

// The number picks the character's bundle and atlas, weapon names the card art, and set is the
// rig's attachment set.
struct Job {
  int number;
  std::string weapon, set;
};
const Job jobs[] = {{1, "fortieth_lamp", "SPE"}, {2, "until_dawn", "SWD"}, {3, "staff_of_names", "CAN"},
                    {4, "watch", "MUG"},         {5, "clapper", "HAM"},    {6, "fiddle", "VIO"},
                    {7, "two_shadows", "GUN"},   {8, "thin_book", "BOK"}};

class Gallery : public Cast {
 protected:
  static constexpr Enemy wolf{1, 1, 1}, moth{1, 3, 3}, guard{4, 2, 2};

  void SetUp() override {
    Cast::SetUp();
    resources = SceneObject::Create("resources")->AddComponent<Varek::DataAsset::QuestBattleResourceData>();
    resources->GetObject().SetActive(false);
    background = SceneObject::Create("background");
  }

  // The picture is loaded before the old layers are cleared, so the old background stands until
  // the new one is ready. Of the battle view's scene file it takes just the members whose names
  // begin with "sliding", and gives them the same sprite and offset.
  void ShowBackground(const std::string& name, float offset = 0) {
    const auto sprite = Loaded(BackgroundAssetLoader::LoadQuestBackgroundTexture(name));
    Clear(*background);
    for (const auto& [layer, look] : SceneFiles::Named("BattleBackgroundSpriteView").Members()) {
      if (!layer.starts_with("sliding")) continue;
      const auto renderer = SceneObject::Create(layer, background.Get())->AddComponent<SpriteRenderer>();
      Looks::Apply(renderer->GetObject(), look, "the gallery");
      renderer->SetSprite(sprite);
      renderer->SetOffsetX(offset);
    }
  }

  // Size and colour come from the look, so one white pixel is enough as the sprite.
  void ShowBackdrop() {
    const auto renderer = SceneObject::Create("backdrop", background.Get())->AddComponent<SpriteRenderer>();
    Looks::Apply(renderer->GetObject(),
                 *Json::Parse(R"({"sorting": "BackSprite", "picture": {"size": 40, "colour": "#48304c"}})"),
                 "the gallery");
    static constexpr uint8_t white[] = {255, 255, 255, 255};
    renderer->SetSprite(Sprite::Of(Texture::FromPixels(1, 1, white)));
  }

  using Cast::Make;
  // Page 0 is the character's atlas and page 1 the art on the weapon's card. Page 2 repeats that
  // art, except for VIO, which takes the picture of a bow there. The using line above is needed
  // because this overload would otherwise hide those of Cast, one of which it calls itself.
  Ref<Figure> Make(const Job& job) {
    const auto figure = Make(Rig::BuiltIn("job"));
    figure->SetPage(
        0, Loaded(VarekAssetLoader::LoadTexture2DFromAssetBundle(fmt::format("character_spine/{}", job.number),
                                                                 fmt::format("CharacterSpineAtlas{}", job.number))));
    figure->SetPage(1, Loaded(CardAssetLoader::LoadCardWeaponSprite(job.weapon, "card"))->texture);
    figure->SetPage(2, job.set == "VIO" ? SpriteSource::FindTexture("weapon-bow") : figure->Page(1));
    figure->UseSet(job.set);
    return figure;
  }

  static void Clear(SceneObject& parent) {
    // Loops over a copy of the list, so that destroying a child cannot disturb the iteration.
    for (const auto& child : std::vector(parent.Children())) child->Destroy();
  }
  static void Put(SceneObject& object, Vector2 place, float scale = 1) {
    // Depth follows height: a figure at y 1.5 gets 0.015 and one at y -3 gets -0.03. Figures that
    // overlap therefore differ in depth by where they stand.
    object.GetTransform().SetStagePosition({place, place.y * 0.01f});
    object.GetTransform().SetScale({scale, scale});
  }
  // A place in rows that fill the screen.
  static Vector2 Cell(int index, int columns, int rows) {
    // The grid is 15 wide and 26.6 high, starting at -7.5 and 13.4. With 5 columns and 8 rows,
    // index 6 is column 1 of row 1: x is 1.5 * 3 - 7.5 = -3, and y is 13.4 - 1.85 * 3.325, about
    // 7.25. The 0.85 puts the point low in its row, which leaves room above it for a figure that
    // stands there.
    return {(index % columns + 0.5f) * 15 / columns - 7.5f, 13.4f - (index / columns + 0.85f) * 26.6f / rows};
  }
  // A copy that stands still at a moment of a motion.
  void Still(Ref<Figure> figure, const std::string& motion, double time, Vector2 place, float scale) {
    // The copy hangs on the stage by itself, so a caller may destroy or hide the original and keep
    // the picture. Play comes first and must accept the name, which catches a motion that the rig
    // lacks.
    const auto copy = Instantiate(figure, stage.Get());
    EXPECT_TRUE(copy->Play(motion)) << motion;
    copy->BeginMotion(motion, time, 0);
    Put(copy->GetObject(), place, scale);
  }
  // Without a trigger the effect has to play from the moment it is instantiated. Either way it
  // must have its data and be playing before this returns, so a trigger that starts nothing fails
  // here, under the name of the original.
  Ref<Effect> Fire(Ref<SceneObject> original, Vector2 place, std::optional<int> trigger = {}) {
    const auto effect = SceneObject::Instantiate(*original, stage.Get())->GetComponent<Effect>();
    Put(effect->GetObject(), place);
    if (trigger) effect->Trigger(*trigger);
    EXPECT_TRUE(effect->Data() && effect->IsPlaying()) << original->Name();
    return effect;
  }
  void Show(const std::string& name, double after = 0.1) {
    Pass(after);
    Shot(name);
  }

  Ref<Varek::DataAsset::QuestBattleResourceData> resources;
  Ref<SceneObject> background;
};

}  // namespace

// Sets up one battle after another: background, five jobs on the left, foes on the right, drifting
// particles and a cool-time gauge. Time then passes so that the scene is in motion, some battles
// fire one more effect, and the picture is taken before the stage is cleared. The background is a
// root of its own, so clearing the stage leaves it to the next ShowBackground.
TEST_F(Gallery, Battles) {
  const std::vector<std::pair<std::string, std::vector<Enemy>>> battles = {{"road", {wolf, moth, {3, 1, 1}}},
                                                                           {"gate", {{4, 1, 2}}},
                                                                           {"orchard", {{2, 2, 3}, {1, 2, 3}, moth}},
                                                                           {"orchard_deep", {{2, 4, 3, 1}}},
                                                                           {"hall", {{2, 1, 3}, {2, 3, 1}, guard}},
                                                                           {"hall_late", {{4, 3, 1}}},
                                                                           {"market", {dragon}}};
  // Runs on through the battles instead of starting again, so that the parties differ: the first
  // has jobs 0 to 4, the second 5, 6, 7, 0 and 1.
  size_t turn = 0;
  for (const auto& [name, foes] : battles) {
    ShowBackground(name, name == "hall_late" ? 0.4f : 0);
    // The five stand in a zigzag, at x -2.8 and -5.6 in turn, from y 1.5 down to 1.5 - 4 * 1.8 =
    // -5.7.
    for (int i = 0; i < 5; i++)
      Put(Make(jobs[turn++ % 8])->GetObject(), {i % 2 ? -5.6f : -2.8f, 1.5f - i * 1.8f}, 0.65f);
    for (int i = 0; const auto& foe : foes) {
      // A foe that stands alone is drawn as a boss, at double size in a fixed place. Groups zigzag
      // downwards instead: three foes stand at y 1, -2.2 and -5.4.
      const bool isBoss = foes.size() == 1;
      Put(Make(foe)->GetObject(), isBoss ? Vector2{4, -3} : Vector2{i % 2 ? 5.4f : 3.2f, 1 - i * 3.2f}, isBoss ? 2 : 1);
      i++;
    }
    SceneObject::Instantiate(*resources->backgroundParticleB[0], stage.Get());
    for (const auto& dust : resources->backgroundGroundParticle[0]->List) SceneObject::Instantiate(*dust, stage.Get());
    // Fired before the pause of 0.6 seconds, so the picture shows it about 0.77 seconds in. The
    // effects below start after that pause and are caught much earlier.
    if (name == "orchard_deep") Fire(resources->questBossModeChangeEffect, {4, -3}, 1)->SetExtraScale({2, 2});
    const auto coolTimer =
        SceneObject::Create("coolTimer", stage.Get())->AddComponent<View::QuestBattle::CoolTimeOnAvatarView>();
    Put(coolTimer->GetObject(), {-1.3f, 0.8f});
    coolTimer->SetTimeGauge(3);
    Pass(0.6);
    if (name == "road") Fire(resources->SpecialAttackEffect()[1], {3.2f, 2.2f}, 4);
    if (name == "hall") Fire(resources->AttackChargeEffect()[0], {-2.8f, -2.1f}, 5);
    if (name == "market")
      Loaded(BattleEffectAssetLoader::LoadBattleEffectPrefab(3))->Instantiate<Effect>(stage.Get())->Trigger(1);
    // The time after the pause decides which moment of the late effects is seen: 0.17 seconds for
    // the road and the hall, 0.6 for the market.
    Show(name, name == "market" ? 0.6 : 0.17);
    Clear(*stage);
  }
}

TEST_F(Gallery, Motions) {
  using Moments = std::vector<std::pair<std::string, double>>;
  // Five moments for each of the eight jobs make the 40 cells of a 5 by 8 sheet, one job to a row.
  // A list of another length would shift the rows.
  const Moments ofJobs[] = {
      {{"Idle", 0}, {"Attack", 0.55}, {"Attack", 0.8}, {"BackStep", 0.2}, {"Run", 0}},
      {{"Damage", 0.1}, {"Dead", 1}, {"Weary", 0}, {"Character01Win", 0.46}, {"Character01WinEnd", 0}}};
  ShowBackdrop();
  for (const auto& moments : ofJobs) {
    for (int cell = 0; const auto& job : jobs) {
      const auto figure = Make(job);
      for (const auto& [motion, time] : moments) Still(figure, motion, time, Cell(cell++, 5, 8), 0.52f);
      // The original would otherwise stand among its own stills in the picture.
      figure->GetObject().Destroy();
    }
    Show("jobs");
    Clear(*stage);
  }
  // Six moments of four enemies fill the 24 cells of a 4 by 6 sheet. The cells run on from row to
  // row, so an enemy's moments wrap: the second enemy starts at index 6, in the third column of
  // the second row.
  const Moments ofEnemies = {{"Idle1", 0.3}, {"Strike", 0.5}, {"Strike", 0.8},
                             {"Cast", 0.8},  {"Skill06", 1},  {"Dead", 1}};
  for (int cell = 0; const auto& enemy : {wolf, moth, guard, dragon}) {
    const auto figure = Make(enemy);
    for (const auto& [motion, time] : ofEnemies) Still(figure, motion, time, Cell(cell++, 4, 6), 0.9f);
    figure->GetObject().Destroy();
  }
  Show("enemy motions");
  Clear(*stage);
  int cell = 0;
  for (const auto& enemy : Enemies()) Put(Make(enemy)->GetObject(), Cell(cell++, 5, 6), 0.95f);
  // The standby takes the cell after the last enemy. The sheet has 5 * 6 = 30 cells, so with more
  // than 29 looks it would fall below the bottom row.
  Put(Make(Rig::BuiltIn("standby"))->GetObject(), Cell(cell, 5, 6));
  Show("enemies");
}

TEST_F(Gallery, EveryMotionPlaysToItsEndAndKeepsTheFigureTogether) {
  ShowBackdrop();
  // Does two things with each motion: it leaves a still on the sheet and then plays the original
  // through, looking at the bones on the way. The lambda has to stay void, because ASSERT_LT
  // returns from it when a bone is too far off.
  const auto playAll = [&](Ref<Figure> figure) {
    const Rig& rig = *figure->GetRig();
    // Up to 12 motions fit a 3 by 4 sheet at full size. A rig with more gets 7 by 10, room for 70,
    // and the scale of 3 / columns shrinks its stills to about 0.43.
    const int columns = rig.motions.size() > 12 ? 7 : 3, rows = rig.motions.size() > 12 ? 10 : 4;
    for (int cell = 0; const auto& motion : rig.motions) {
      SCOPED_TRACE(rig.name + " " + motion.name);
      Still(figure, motion.name, motion.length * 0.6, Cell(cell++, columns, rows), 3.0f / columns);
      figure->Play(motion.name);
      // The time is set by hand in steps of 0.1, so no frames need to pass. There is no limit
      // here: the loop ends when the figure reports that it no longer plays, or when a bone fails
      // the check.
      for (double time = 0; figure->IsPlaying(); time += 0.1) {
        figure->PlayMotionTo(time, 0);
        // A bone 8 or more from the origin means that the motion has torn the figure apart.
        // Checking at each step also catches a bone that comes back before the end.
        for (const auto& bone : rig.bones) ASSERT_LT(figure->BonePosition(bone.name)->Length(), 8) << bone.name;
      }
    }
    // Hidden so that the sheet shows the stills alone.
    figure->GetObject().SetActive(false);
    Show("motions");
    Clear(*stage);
  };
  // One job stands for the eight, because Make gives them the same built-in rig and they differ in
  // pages and attachment set.
  playAll(Make(jobs[1]));
  for (const auto& enemy : {wolf, moth, guard, dragon}) playAll(Make(enemy));
}

TEST_F(Gallery, EffectsPlayAndEnd) {
  ShowBackdrop();
  std::vector<Ref<Effect>> all;
  // The steps add up: 0.13 and 0.2 give pictures at 0.13 and 0.33 seconds. Four seconds later each
  // effect collected in the list must have stopped, and one that is gone altogether counts as
  // stopped. The exchange leaves the list empty for the next group.
  const auto showAndEnd = [&](const std::string& name, std::initializer_list<double> steps) {
    for (const double seconds : steps) Show(name, seconds);
    Pass(4);
    for (const auto& effect : std::exchange(all, {})) EXPECT_FALSE(effect && effect->IsPlaying()) << effect->Name();
  };
  // Five hits with four triggers each fill the 4 by 5 sheet, a row for each hit. The 1.5 lifts an
  // effect from the low standing point that Cell gives towards the middle of its cell.
  for (int cell = 0; const size_t hit : {0, 1, 2, 6, 7})
    for (const int trigger : {3, 4, 8, 10})
      all.push_back(Fire(resources->SpecialAttackEffect()[hit], Cell(cell++, 4, 5) + Vector2{0, 1.5f}, trigger));
  showAndEnd("hits", {0.13, 0.2});

  int cell = 0;
  // Hands out the cells in turn, 18 in this sheet; the effects below use 15 of them.
  const auto next = [&] { return Cell(cell++, 3, 6); };
  for (const size_t blessing : {3, 4, 5}) all.push_back(Fire(resources->SpecialAttackEffect()[blessing], next(), 1));
  for (const int chest : {1, 2, 3}) all.push_back(Fire(resources->getRewardItem, next(), chest));
  for (const auto& original : std::vector<Ref<SceneObject>>{
           resources->DamageEffect()[0], resources->TransportCharacterEffect(), resources->questNormalEnemyInit,
           resources->enemyDeath[0], resources->enemyAttackStartEffect[1], resources->WeaponChangeEffect()})
    all.push_back(Fire(original, next()));
  all.push_back(Fire(resources->AttackChargeEffect()[0], next(), 1));
  // A copy, not the reference that emplace_back returns: the push_back after it may move the
  // vector's elements and leave a reference dangling. The gun is needed again below as the target
  // of the other laser effect.
  const auto gun = all.emplace_back(Fire(resources->LaserAttackEffect()[0], next()));
  all.push_back(Fire(resources->LaserAttackEffect()[1], next(), 1));
  all.back()->Trigger(2);
  all.back()->SetTarget(&gun->GetObject());
  showAndEnd("effects", {0.17, 0.3, 0.5});

  // The dust and the mist never enter the list, so they are shown but not expected to end. That is
  // why the stage is cleared after this group.
  const auto dust = SceneObject::Create("dust", stage.Get());
  Looks::Apply(*dust, *Json::Parse(R"({"style": "runningDust", "position": [5, -2]})"), "the gallery");
  Loaded(VarekAssetLoader::LoadPrefabFromAssetBundle("quest_front_screen_effect_prefab/0001",
                                                     "quest_front_screen_effect_0001"))
      ->Instantiate(stage.Get());
  all.push_back(Fire(resources->questBossModeChangeEffectOmen, {0, 7}, 1));
  all.push_back(Fire(resources->tembrixHitEffect, {-4, -3}, 1));
  showAndEnd("omen, dust and mist", {0.2, 0.4, 0.45});
  Clear(*stage);

  // The order counts, since the loop below goes by index: 0 to 4 are the battle effects 1 to 5, 5
  // to 8 the appear and destroy effects in pairs, and 9 the background's effect.
  std::vector<Ptr<Prefab>> prefabs;
  for (int number = 1; number <= 5; number++)
    prefabs.push_back(Loaded(BattleEffectAssetLoader::LoadBattleEffectPrefab(number)));
  for (int number = 1; number <= 2; number++) {
    prefabs.push_back(Loaded(BattleEffectAssetLoader::LoadAppearEffectPrefab(number)));
    prefabs.push_back(Loaded(BattleEffectAssetLoader::LoadDestroyEffectPrefab(number)));
  }
  prefabs.push_back(Loaded(BackgroundAssetLoader::LoadQuestBackgroundEffect("0001")));
  for (cell = 0; const auto& prefab : prefabs) {
    const auto effect = all.emplace_back(prefab->Instantiate<Effect>(stage.Get()));
    ASSERT_TRUE(effect->Data()) << prefab->Name();
    // The last prefab, the background's effect, gets no cell and stays where its prefab puts it.
    if (cell < 9) Put(effect->GetObject(), Cell(cell, 2, 5) + Vector2{0, 1.5f});
    // Just the battle effects are triggered here, with 1, 2, 3, 1 and 2 in turn.
    if (cell < 5) effect->Trigger(cell % 3 + 1);
    cell++;
  }
  showAndEnd("enemy effects", {0.2, 0.4});

  // The trigger that an enemy's death sends once played its last skill again, in the colour of water.
  const auto breath = prefabs[2]->Instantiate<Effect>(stage.Get());
  // Index 2 is battle effect 3, as the list starts at number 1. The first trigger has to start it;
  // the same trigger sent again while it plays has to end it within 0.1 seconds.
  breath->Trigger(2);
  Pass(0.2);
  EXPECT_TRUE(breath->IsPlaying());
  breath->Trigger(2);
  Pass(0.1);
  EXPECT_FALSE(breath->IsPlaying());
}

TEST_F(Gallery, LargeArtInAMaskedPopup) {
  const auto canvas = SceneObject::Create("popup");
  Looks::Apply(*canvas, *Json::Parse(R"({"layer": "PopupUI", "scaler": {"mode": "screen", "reference": [750, 1334]}})"),
               "the gallery");
  const auto window = SceneObject::Create("window", canvas.Get());
  Looks::Apply(*window, *Json::Parse(R"({"at": "centre middle", "size": [660, 900], "style": "popup", "mask": true})"),
               "the gallery");
  ShowBackground("road");
  for (const int number : {1, 3}) {
    const auto prefab = Loaded(VarekAssetLoader::LoadPrefabFromAssetBundle(
        fmt::format("character_spine_l_prefab/{}", number), fmt::format("character_spine_l_{}", number)));
    const auto art = prefab->Instantiate<Figure>(window.Get());
    // Under this canvas, lengths are measured against the 750 by 1334 reference, where a figure in
    // its own units would be tiny; hence the scale of 200 and the shift of 640 downwards. The
    // window's mask decides how much of it is seen.
    art->GetObject().GetTransform().SetLocalPosition({0, -640});
    art->GetObject().GetTransform().SetScale({200, 200});
    Show("popup");
    EXPECT_TRUE(art->IsPlaying() && art->Page(0) && art->Page(1));
    // Both arts use the same window, so the first has to go before the second is shown.
    art->GetObject().Destroy();
  }
}

}  // namespace Play
