/*
 * Puts one background object at a time in front of either the common background or a plain cover.
 * Init cleans up first and then sets the new kind, which is looked up in a table of paths and
 * covers. Cleaning compares the wanted type with backType, and setting overwrites backType, so the
 * two can't change places. An object of the same type survives and is shown again instead of being
 * made anew. Expect works apart from this and only gets pictures ready.
 */
#include "game/view/common_canvas/BackCanvas.h"

#include "engine/core/Log.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/ui/AppearsWhole.h"
#include "game/global/ContentsBlocker.h"

namespace Varek::View::CommonCanvas {

namespace {

// The table below keeps pointers to these two, so they have to be named constants that live as
// long as it does.
constexpr Color black = Color::Black(), white = Color::White();

// What a kind of background is made of: an object over the common background, or over a plain colour.
struct Background {
  BackType type;
  const char* path;
  const Color* cover = nullptr;
};
constexpr Background backgrounds[] = {
    {BackType::Guild, "Prefab/Varek/Guild/GuildBackground"},
    {BackType::QuestCollapse, "Prefab/Varek/QuestOutBattle/QuestCollapseBackGround"},
    {BackType::QuestHatred, "Prefab/Varek/QuestOutBattle/QuestHatredBackground"},
    {BackType::QuestReal, "Prefab/Varek/QuestOutBattle/QuestRealBackground"},
    {BackType::GuildBoxGacha, "Prefab/Varek/GuildBoxGacha/GuildBoxGachaBackGround"},
    {BackType::ShootingGacha, "Prefab/Varek/ShootingGacha/ShootingGachaBackGround"},
    {BackType::Bookie, "Prefab/Varek/Bookie/BookieBackGround"},
    {BackType::Museum, "background_prefab/museum_background", &black},
    {BackType::GvgEventPreliminaryBattle, "background_prefab/gvg_event_pre_background"},
    {BackType::GvgEventUltimateBattle, "background_prefab/gvg_event_background"},
    {BackType::Black, nullptr, &black},
    {BackType::NightmareSearch, "Prefab/Varek/NightmareSearch/NightmareSearchBackGround"},
    {BackType::GveOutBattle, "Prefab/Varek/GveOutBattle/GveOutBattleBackGround"},
    {BackType::QuestFusion, "Prefab/Varek/QuestOutBattle/QuestFusionBackground"},
    {BackType::GvgTournamentMain, "Prefab/Varek/VozTournament/VozTournamentBackground"},
    {BackType::GvgTournamentSub, "Prefab/Varek/VozTournament/VozTournamentBackground"},
    {BackType::White, nullptr, &white},
    {BackType::GvgSpecialEvent, "Prefab/Varek/GvgSpecialEvent/GvgSpecialEventBackground001"},
    {BackType::SugorokuReward, "Prefab/Varek/Sugoroku/SugorokuRewardBackGround"},
    {BackType::QuestEventScrollMap, "Prefab/Varek/QuestOutBattle/QuestEventMapScrollBackGround", &black},
    {BackType::GvgColosseumSpecialEvent, "Prefab/Varek/GvgColosseumSpecialEvent/GvgColosseumSpecialEventBackground"},
    {BackType::QuestSelection, "Prefab/Varek/QuestOutBattle/QuestSelectionBackground"},
    {BackType::QuestSelectionSecond, "Prefab/Varek/QuestOutBattle/QuestSelectionBackground"},
    {BackType::QuestEventMap2D, "Prefab/Varek/QuestOutBattle/EventMap2D/QuestEventMap2DBackground", &black},
    {BackType::DrellShootingGacha, "Prefab/Varek/DrellShootingGacha/DrellShootingGachaBackground"},
    {BackType::Solo, "background_prefab/solo_event_background"},
    {BackType::VozQualifier, "background_prefab/voz_qualifier_background"},
    {BackType::VozTournament, "Prefab/Varek/VozTournament/VozTournamentBackground"},
    {BackType::VozTournamentBookie, "background_prefab/voz_tournament_bookie_background"},
};

bool IsMap(BackType type) { return type == BackType::QuestEventScrollMap || type == BackType::QuestEventMap2D; }

// Decides whether SetBackground honours its callback. wasThere matters only for the three types
// that call back on the first showing; a second Init with Solo, its object still standing, stays
// silent.
bool CallsBack(BackType type, bool wasThere) {
  if (IsMap(type)) return true;
  switch (type) {
    case BackType::GvgEventPreliminaryBattle:
    case BackType::GvgEventUltimateBattle: return true;
    case BackType::Solo:
    case BackType::VozQualifier:
    case BackType::VozTournamentBookie: return !wasThere;
    default: return false;
  }
}

Background Find(BackType type) {
  for (const auto& background : backgrounds)
    if (background.type == type) return background;
  // A type without a row gets neither object nor cover, so it ends up as the common background
  // alone.
  return {type, nullptr};
}

// Gives an empty reference for an unknown path, after logging it; both callers check for that.
// Only some prefabs have the ship, hence the test for the child.
Ref<SceneObject> Make(const char* path, SceneObject* parent) {
  if (!Prefabs::IsKnown(path)) {
    Log::Error("Error assetName = {}", path);
    return {};
  }
  const auto made = Prefabs::Instantiate(path, parent);
  made->AddComponent<AppearsWhole>();
  if (const auto ship = made->Child("GuildBackgroundShip"))
    ship->SetActive(!ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockGuildShipCustomize));
  return made;
}

}  // namespace

// NoChange leaves everything as it is, even the canvas's own visibility. None hides the canvas but
// still goes through both steps, so the old object is destroyed and backType is up to date.
void BackCanvas::Init(BackType type, Callback<> finishCallback) {
  if (type == BackType::NoChange) {
    if (finishCallback) finishCallback();
    return;
  }
  SetActive(type != BackType::None);
  CleanBackground(type);
  SetBackground(type, std::move(finishCallback));
}

void BackCanvas::CleanBackground(BackType type) {
  // The member is emptied before the object is destroyed, so it doesn't go on referring to it.
  if (type != backType && backGroundObj) std::exchange(backGroundObj, nullptr)->Destroy();
  ShowCover(nullptr);
}

// An object that is still there is used again whatever its type, so a caller that changes the type
// calls CleanBackground first, as Init does.
void BackCanvas::SetBackground(BackType type, Callback<> callback, int questAreaMstId,
                               std::optional<float> anchoredPosition) {
  backType = type;
  const bool wasThere = static_cast<bool>(backGroundObj);
  // From here on the callback can be called without a check: one that is missing or not due
  // becomes an empty function.
  if (!callback || !CallsBack(type, wasThere)) callback = [] {};
  if (type == BackType::Default) ShowCover(nullptr);
  const Background background = Find(type);
  if (background.path && !backGroundObj) backGroundObj = Make(background.path, &GetObject());
  if (backGroundObj) backGroundObj->SetActive(true);
  // A background that isn't there leaves the common one in its place.
  const bool isThere = backGroundObj || !background.path;
  // Museum, for instance, gets black behind its object. If its prefab is unknown, isThere is false
  // and no cover is laid over the common background. A map that was already there leaves the cover
  // alone.
  if (background.cover && isThere && !(wasThere && IsMap(type))) ShowCover(background.cover);

  const auto show = [&](IMapBackground& map) { map.ShowArea(questAreaMstId, callback, anchoredPosition); };
  // When a map takes the event, the callback is its to run; otherwise it runs below. That way it
  // isn't called from both places.
  if (backGroundObj && SendEvent<IMapBackground>(*backGroundObj, show)) return;
  callback();
}

// Makes a sample without a parent just to collect its pictures, then waits frame by frame until
// they are ready. Types with a cover, or with a path outside Prefab/, get no sample; for them the
// pictures kept from the last call are merely let go.
Routine BackCanvas::Expect(BackType type) {
  const Background background = Find(type);
  const bool comesWithProgram = background.path && std::string_view(background.path).starts_with("Prefab/");
  const auto sample = comesWithProgram && !background.cover ? Make(background.path, nullptr) : nullptr;
  expected = sample ? AppearsWhole::PicturesOf(*sample) : std::vector<TexturePtr>();
  // The pictures have been collected by now, and expected holds on to them after the sample is
  // gone.
  if (sample) sample->DestroyNow();
  while (!AppearsWhole::AreReady(expected)) co_await NextFrame();
}

// The common parts and the cover exclude each other: null shows the former, a colour the latter.
void BackCanvas::ShowCover(const Color* color) {
  commonBackgroundParts->SetActive(!color);
  blackBackgroundImage->GetObject().SetActive(color);
  if (color) blackBackgroundImage->SetColor(*color);
}

// Only hides: object and backType stay, so the next Init with the same type finds the object and
// switches it on again.
void BackCanvas::HideLastSceneRemainingBackground() {
  if (backGroundObj) backGroundObj->SetActive(false);
}

}  // namespace Varek::View::CommonCanvas
