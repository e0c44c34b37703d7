/*
 * Sends a ship across the screen in two legs, either through the sky or over the field. Both
 * routines have the same frame: BeginFlight saves the ship's placement in a Berth and sets the
 * start leg, Fly tweens it from leg to leg, and EndFlight hides it and puts the placement back.
 * What BeginFlight changes, EndFlight has to undo, because the same ship object also serves the
 * battle. isUnderWay stays set in between, so IsEnemyReady answers false during a flight.
 */
#include "engine/motion/Particles.h"
#include "game/manager/gvg_battle/stage/GvgBattleSiegeEnemyManager.h"
#include "game/manager/gvg_battle/stage/GvgBattleStage.h"

// How a guild's ship passes in the openings. The enemy's flies the other way round.
namespace Varek::Manager::GvgBattle {

using namespace Stage;

struct GvgBattleSiegeEnemyManager::Leg {
  Vector2 place;
  float scale{}, seconds{};
  Ease ease = Ease::OutQuad;
};

struct GvgBattleSiegeEnemyManager::Berth {
  Vector3 manager;
  Vector2 place, scale;
  bool isMirrored{};
};

namespace {

constexpr float fadeTime = 1, gustLead = 1;
constexpr int flightOrder = 10;

}  // namespace

GvgBattleSiegeEnemyManager::Berth GvgBattleSiegeEnemyManager::BeginFlight(bool isOwn, const Leg& start) {
  Transform& ship = guildship->GetObject().GetTransform();
  Transform& manager = GetObject().GetTransform();
  // Everything is read before the first setter below; read any later, the berth would hold the
  // flight's own values and EndFlight would restore those.
  const Berth berth{manager.LocalStagePosition(), ship.AnchoredPosition(), ship.Scale(), ship.IsMirrored()};
  manager.SetLocalStagePosition({});
  // Legs are written for the own ship. For the enemy's only x changes sign: the field's start of
  // -24.5, 11.5 becomes 24.5, 11.5.
  ship.SetAnchoredPosition(isOwn ? start.place : Vector2{-start.place.x, start.place.y});
  ship.SetScale({start.scale, start.scale});
  ship.SetMirrored(!isOwn);
  // This starts the loading of the reversed pages and doesn't wait for it, so the flight may begin
  // with the pages the figure had before.
  if (isOwn) ChangeReverseImage(true);
  isUnderWay = true;
  DisplayGuildShip(true);
  return berth;
}

void GvgBattleSiegeEnemyManager::EndFlight(bool isOwn, const Berth& berth) {
  // Hidden first, so that the jump back to the berth isn't seen.
  DisplayGuildShip(false);
  isUnderWay = false;
  Transform& ship = guildship->GetObject().GetTransform();
  ship.SetAnchoredPosition(berth.place);
  ship.SetScale(berth.scale);
  ship.SetMirrored(berth.isMirrored);
  GetObject().GetTransform().SetLocalStagePosition(berth.manager);
  if (isOwn) ChangeReverseImage(false);
}

// Scaling and moving run side by side for the same time. The move alone is returned, and awaiting
// it is enough to await the leg.
Tween GvgBattleSiegeEnemyManager::Fly(bool isOwn, const Leg& leg) {
  Tween::Scale(guildship, leg.scale, leg.seconds).SetEase(leg.ease);
  return Tween::Move(guildship, isOwn ? leg.place : Vector2{-leg.place.x, leg.place.y}, leg.seconds).SetEase(leg.ease);
}

Ref<SceneObject> GvgBattleSiegeEnemyManager::AddWind(const Ref<SceneObject>& original) const {
  return SceneObject::Instantiate(*original, &guildship->guildshipStatusSkeletonAnimr->GetObject());
}

void GvgBattleSiegeEnemyManager::ActionGuildshipOpeningBySky(bool isOwn, Callback<> callback) {
  StartTask(FlyBySky(isOwn, std::move(callback)));
}

Routine GvgBattleSiegeEnemyManager::FlyBySky(bool isOwn, Callback<> callback) {
  constexpr Leg start{{0, 87.5f}, 0.75f}, target{{-1.5f, 85.5f}, 0.9f, 2.5f},
      end{{0, 26.5f}, 1.25f, 0.75f, Ease::InExpo};
  const Berth berth = BeginFlight(isOwn, start);
  const auto wind = AddWind(wind1EffectObject);
  wind->SetActive(true);
  SoundManager::Instance()->Play(DefaultContainer::Resolve<ICharacterSoundConfig>()->SeGvgApearGuildShip(
      isOwn ? View::Character::Side::Left : View::Character::Side::Right));
  const auto& figure = guildship->guildshipStatusSkeletonAnimr;
  // The figure starts transparent and reaches full colour after 1 second, well within the 2.5
  // seconds of the first leg.
  figure->SetColor({0, 0, 0, 0});
  Tween::Tint(figure, Color::White(), fadeTime);
  co_await Fly(isOwn, target);
  co_await Fly(isOwn, end);
  wind->Destroy();
  EndFlight(isOwn, berth);
  if (callback) callback();
}

void GvgBattleSiegeEnemyManager::ActionGuildshipOpeningByField(bool isOwn, Callback<> displayCharacter,
                                                               Callback<> callback) {
  StartTask(FlyByField(isOwn, std::move(displayCharacter), std::move(callback)));
}

Routine GvgBattleSiegeEnemyManager::FlyByField(bool isOwn, Callback<> displayCharacter, Callback<> callback) {
  constexpr Leg start{{-24.5f, 11.5f}, 1.25f}, target{{-12.75f, -6.5f}, 1.25f, 2, Ease::OutExpo},
      end{{40, -6.5f}, 1.25f, 3.5f, Ease::InQuart};
  const Berth berth = BeginFlight(isOwn, start);
  SceneObject& figure = guildship->guildshipStatusSkeletonAnimr->GetObject();
  const auto sorting = figure.NeedComponent<Sorting>();
  // Copied before Put overwrites the layer and order, for the Put after the flight.
  const std::pair before{sorting->GetLayer(), sorting->Order()};
  Sorting::Put(figure, Layer::UpperFrontSprite, flightOrder);
  const auto gust = AddWind(wind2EffectObject), trail = AddWind(wind3EffectObject);
  gust->SetActive(false);
  trail->SetActive(true);

  const Tween approach = Fly(isOwn, target);
  // The approach takes 2 seconds and gustLead is 1, so the gust starts 1 second in, while the ship
  // is still on its way.
  co_await Seconds(target.seconds - gustLead);
  gust->SetActive(true);
  co_await approach;
  if (displayCharacter) displayCharacter();
  co_await Fly(isOwn, end);

  // The wind dies down after the ship has passed.
  const auto particles = trail->GetComponentInChildren<Particles>(true);
  if (particles) particles->Stop();
  // Unlike in FlyBySky the caller goes on before EndFlight: the ship is still displayed and
  // isUnderWay still set until the trail's last particles are gone.
  if (callback) callback();
  while (particles && particles->Count() > 0) co_await NextFrame();
  Sorting::Put(figure, before.first, before.second);
  gust->Destroy();
  trail->Destroy();
  EndFlight(isOwn, berth);
}

}  // namespace Varek::Manager::GvgBattle
