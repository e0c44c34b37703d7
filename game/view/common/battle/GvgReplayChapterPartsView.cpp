/*
 * Shows one chapter as a mark on the bar of a replay. Initialize picks the upper or the lower set
 * of images by the chapter's type, hides the other and starts loading the icon of an art. After
 * that, ChangeDisplay shows or hides the whole mark by kind, and SetFocus animates its size and
 * icon. Both sets go through the same steps, so the unused one is also left in a known state.
 */
#include "game/view/common/battle/GvgReplayChapterPartsView.h"

#include "engine/motion/Tween.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/asset_bundle/art/ArtAssetLoader.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/card/CardMstModel.h"
#include "game/view/common/battle/status/BattleStatusParts.h"

namespace Varek::View::Common {

namespace {

constexpr int FirstLabel = 52220;
constexpr float FocusTime = 0.15f;

// Relies on the order of the enum: the times come first and end with TimeRemaining1.
bool IsTime(ChapterType type) { return type <= ChapterType::TimeRemaining1; }
bool IsArt(ChapterType type) { return type == ChapterType::LhsArt || type == ChapterType::RhsArt; }
bool IsOfRightGuild(ChapterType type) { return type == ChapterType::RhsArt || type == ChapterType::RhsSiege; }

// Whatever is neither an art nor a siege counts as a time.
DisplayChapterType KindOf(ChapterType type) {
  if (IsArt(type)) return DisplayChapterType::Arts;
  const bool isSiege = type == ChapterType::LhsSiege || type == ChapterType::RhsSiege;
  return isSiege ? DisplayChapterType::Sieges : DisplayChapterType::Times;
}

std::string LabelOf(ChapterType type) {
  static constexpr std::array defaults{"試合開始", "残り15分", "残り10分", "残り5分", "残り3分", "残り1分"};
  const int number = static_cast<int>(type);
  // The type's number serves twice: 2 asks for text 52222 and gives "残り10分" as its default. Only
  // times belong here, since there are just six defaults.
  return LocalizationManager::Localize(FirstLabel + number, defaults.at(static_cast<size_t>(number)));
}

// The parameters are taken by value because the caller goes on, and its locals end, while the icon
// loads.
Routine LoadIcon(Ref<Image> image, CardMstModel card) {
  const auto icon =
      co_await ArtAssetLoader::LoadArtIconSprite(card->kind, card->kindDetail, card->attribute, card->modeType);
  // The mark may be gone by the time the icon arrives, so the image is tested as well.
  if (icon && image) image->SetSprite(icon);
}

}  // namespace

void GvgReplayChapterPartsView::Initialize(Vector2 position, GvgReplayChapter ofReplay) {
  chapter = std::move(ofReplay);
  isFocus = false;
  GetObject().GetTransform().SetAnchoredPosition(position);
  const ChapterType type = chapter->type;
  const bool isBelow = IsOfRightGuild(type);
  const auto set = [&](Image& marker, Image& icon, SceneObject& frame, bool isUsed) {
    marker.GetObject().SetActive(isUsed);
    marker.GetObject().GetTransform().SetScale({UnFocusSize, UnFocusSize});
    icon.GetObject().SetActive(isUsed && IsArt(type));
    // An invisible icon and a hidden frame match isFocus being false; SetFocus brings them in
    // later.
    icon.SetAlpha(0);
    frame.SetActive(false);
    if (!isUsed) return;
    const int number = static_cast<int>(type);
    if (IsInList(number, chapterSprites->size(), "the chapter"))
      marker.SetSprite(SpriteSource::Find(chapterSprites->at(static_cast<size_t>(number))));
    if (IsArt(type))
      if (const auto card = CardMstModelRepository::GetByArtMstId(chapter->artMstId))
        CurrentScreen::Run(LoadIcon(&icon, card));
  };
  set(*upperMarkerImage, *upperArtImage, *upperArtMaskImage, !isBelow);
  set(*lowerMarkerImage, *lowerArtImage, *lowerArtMaskImage, isBelow);
  upperMarkerText->GetObject().SetActive(IsTime(type));
  if (IsTime(type)) upperMarkerText->SetText(LabelOf(type));
}

void GvgReplayChapterPartsView::ChangeDisplay(DisplayChapterType displayType) {
  // Before Initialize there is no chapter, and the mark is hidden whatever is asked for.
  GetObject().SetActive(chapter && KindOf(chapter->type) == displayType);
}

void GvgReplayChapterPartsView::SetFocus(bool isTrue) {
  // exchange stores the new state and hands back the old one, so a call that changes nothing ends
  // here and doesn't restart the tweens.
  if (std::exchange(isFocus, isTrue) == isTrue) return;
  if (isTrue) GetObject().SetAsLastSibling();
  const auto change = [&](Image& marker, Image& icon, const Ref<SceneObject>& frame) {
    // Each change starts from the other state's resting size, 0.7 when focus comes and 1 when it
    // goes, wherever an earlier tween had got to.
    const float from = isTrue ? UnFocusSize : FocusSize;
    marker.GetObject().GetTransform().SetScale({from, from});
    Tween::Kill(&marker.GetObject());
    // Unscaled, so the animation doesn't depend on the speed of the game's time.
    Tween::Scale(&marker.GetObject(), isTrue ? FocusSize : UnFocusSize, FocusTime).SetUnscaled();
    icon.SetAlpha(isTrue ? 0 : 1);
    if (!icon.GetObject().IsActiveSelf()) return;  // no art, or that of the other side
    Tween::Kill(&icon.GetObject());
    if (isTrue) frame->SetActive(true);
    // The callback runs after change has returned, so it holds its own copy of the frame's Ref.
    // The frame stays until the icon has faded out.
    Tween::Fade(Ref(&icon), isTrue ? 1 : 0, FocusTime).SetUnscaled().OnComplete([frame, isTrue] {
      if (!isTrue && frame) frame->SetActive(false);
    });
  };
  change(*upperMarkerImage, *upperArtImage, upperArtMaskImage);
  change(*lowerMarkerImage, *lowerArtImage, lowerArtMaskImage);
}

}  // namespace Varek::View::Common
