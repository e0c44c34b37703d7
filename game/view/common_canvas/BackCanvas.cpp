#include "game/view/common_canvas/BackCanvas.h"

#include "engine/core/scene/SceneManager.h"
#include "engine/motion/Tween.h"
#include "engine/ui/AppearsWhole.h"
#include "engine/ui/CanvasGroup.h"
#include "game/global/ContentsBlocker.h"

namespace Varek::View::CommonCanvas {

namespace {

constexpr Color black = Color::Black(), white = Color::White();
constexpr double fadeTime = 0.2;  // as long as screens take to come and go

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

bool CallsBack(BackType type, bool wasThere) {
  switch (type) {
    case BackType::GvgEventPreliminaryBattle:
    case BackType::GvgEventUltimateBattle:
    case BackType::QuestEventScrollMap:
    case BackType::QuestEventMap2D: return true;
    case BackType::Solo:
    case BackType::VozQualifier:
    case BackType::VozTournamentBookie: return !wasThere;
    default: return false;
  }
}

Background Find(BackType type) {
  for (const auto& background : backgrounds)
    if (background.type == type) return background;
  return {type, nullptr};
}

}  // namespace

void BackCanvas::Init(BackType type, Callback<> finishCallback) {
  if (type == BackType::NoChange) {
    if (finishCallback) finishCallback();
    return;
  }
  SetActive(type != BackType::None);
  CleanBackground(type);
  SetBackground(type, std::move(finishCallback));
}

// The one before stays behind the new one until that has come up. Then it goes from where it can still be seen.
void BackCanvas::OnLateUpdate() {
  if (IsComing()) return;
  if (coverToCome) ShowCover(coverToCome);
  if (!former) return;
  const Ref gone = std::exchange(former, nullptr);
  gone->GetComponent<AppearsWhole>()->SetEnabled(false);  // it may still be coming up
  Tween::Fade(gone->NeedComponent<CanvasGroup>(), 0, fadeTime).SetUnscaled().OnComplete([gone] { gone->Destroy(); });
}

bool BackCanvas::IsComing() const {
  return backGroundObj && backGroundObj->IsActive() && !backGroundObj->GetComponent<AppearsWhole>()->HasAppeared();
}

// The common background has yet to come out of the dark.
bool BackCanvas::IsDark() const {
  const auto common = commonBackgroundParts->GetComponent<CanvasGroup>();
  return common && common->Alpha() == 0;
}

void BackCanvas::LetGo() {
  if (!backGroundObj) return;
  if (former) former->Destroy();
  former = std::exchange(backGroundObj, nullptr);
}

void BackCanvas::CleanBackground(BackType type) {
  if (type != backType) LetGo();
  if (type == BackType::None && former) std::exchange(former, nullptr)->Destroy();
  ShowCover(nullptr);
}

void BackCanvas::SetBackground(BackType type, Callback<> callback, int questAreaMstId,
                               std::optional<float> anchoredPosition) {
  backType = type;
  if (!callback || !CallsBack(type, static_cast<bool>(backGroundObj))) callback = [] {};
  if (type == BackType::Default) ShowCover(nullptr);
  const Background background = Find(type);
  if (background.path && !backGroundObj) Load(background.path);
  if (backGroundObj) backGroundObj->SetActive(true);
  // A background that isn't there leaves the common one in its place.
  const bool isThere = backGroundObj || !background.path;
  if (background.cover && isThere)
    IsComing() && !IsDark() ? void(coverToCome = background.cover) : ShowCover(background.cover);

  const auto show = [&](IMapBackground& map) { map.ShowArea(questAreaMstId, callback, anchoredPosition); };
  if (backGroundObj && SendEvent<IMapBackground>(*backGroundObj, show)) return;
  callback();
}

void BackCanvas::Load(const char* path) {
  backGroundObj = Prefabs::Instantiate(path, &GetObject());
  if (backGroundObj) backGroundObj->AddComponent<AppearsWhole>()->FadeIn(fadeTime);
  // Out of the dark only the new one comes, unless it takes long.
  if (IsDark()) FadeIn(fadeTime);
  const auto ship = backGroundObj ? backGroundObj->Child("GuildBackgroundShip") : nullptr;
  if (ship)
    ship->SetActive(!ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockGuildShipCustomize));
}

void BackCanvas::ShowCover(const Color* color) {
  coverToCome = nullptr;
  if (!color && blackBackgroundImage->GetObject().IsActive() && blackBackgroundImage->Color() == black) FadeIn();
  commonBackgroundParts->SetActive(!color);
  blackBackgroundImage->GetObject().SetActive(color);
  if (color) blackBackgroundImage->SetColor(*color);
}

void BackCanvas::FadeIn(double delay) {
  const auto group = commonBackgroundParts->NeedComponent<CanvasGroup>();
  Tween::Kill(group);
  group->SetAlpha(0);
  Tween::Fade(group, 1, fadeTime).SetUnscaled().SetDelay(delay);
}

void BackCanvas::HideLastSceneRemainingBackground() {
  if (backGroundObj) backGroundObj->SetActive(false);
}

}  // namespace Varek::View::CommonCanvas
