/*
 * Runs the parts of a novel page that move or change: the stills, the name, the talk window and
 * the coloured cover for fades. Init fills a map from order to view, SetView and Reset work on
 * those views, and Zoom moves the object they hang under. Zoom and Shake hand a function of the
 * elapsed share to a HoldableMotion, which can be held in a pause. The fades run as tweens on one
 * shared image instead, so a new fade first kills the one before.
 */
#include "game/view/novel/NovelPageView.h"

#include "engine/core/Log.h"
#include "engine/data/Text.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/global/language/TextKey.h"

namespace Varek::View::Novel {

namespace {

constexpr TextKey skipLabel{50914}, logLabel{19317};

// Along one axis: half of the still lies on each side of its place.
float WithoutGap(float place, float halfStill, float halfFrame) {
  // With halfStill 600 and halfFrame 500, a place of 150 puts the near edge at -450, inside the
  // frame, so 100 is returned and the edge lands on -500. A place of -150 becomes -100 in the same
  // way, and 50 stays as it is.
  if (place - halfStill > -halfFrame) return halfStill - halfFrame;
  return place + halfStill < halfFrame ? halfFrame - halfStill : place;
}

}  // namespace

void NovelAutoButton::SetAuto(bool on) {
  GetComponent<Image>()->SetSprite(SpriteSource::Find(on ? "button" : "quietButton"));
}

void NovelImageView::SetView(SpritePtr sprite, float x, float y) {
  // The sprite has to be tested before the next line moves it away.
  image->SetEnabled(sprite != nullptr);
  image->SetSprite(std::move(sprite));
  if (image->Sprite()) image->SetNativeSize();
  GetObject().GetTransform().SetAnchoredPosition({x, y});
}

void NovelStillView::Init(const std::vector<NovelImageMstModel>& imageMstModelList) {
  // Indexing creates an empty entry for each order, so images that share an order also share one
  // view. The second loop fills just the empty entries, which lets a repeated Init keep the views
  // it has.
  for (const auto& image : imageMstModelList) imageDictionary[image.Order()];
  for (auto& [order, view] : imageDictionary) {
    if (!view) view = Instantiate<NovelImageView>(imageTemplate, &GetObject());
    view->GetObject().SetActive(true);
  }
  Reset();
}

void NovelStillView::Reset() {
  for (const auto& [order, view] : imageDictionary) view->SetView(nullptr, 0, 0);
}

void NovelStillView::SetView(SpritePtr sprite, float x, float y, int order) {
  const auto slot = imageDictionary.find(order);
  if (slot == imageDictionary.end()) return Log::Debug("NovelImageのorderのImageが無い");
  slot->second->SetView(std::move(sprite), x, y);
}

void NovelStillView::Zoom(float x, float y, float scale, float duration, Callback<> callback) {
  Transform& layer = GetObject().GetTransform();
  // The start is read from the layer as it stands, so a zoom begun during another goes on from
  // there without a jump. The target is corrected once, for the final scale.
  const auto show = [&layer, from = layer.AnchoredPosition(), to = CheckZoomPosition(x, y, scale),
                     fromScale = layer.Scale(), scale](float share) {
    const float eased = Eased(Ease::OutQuad, share);
    layer.SetAnchoredPosition(Between(from, to, eased));
    layer.SetScale(Between(fromScale, Vector2{scale, scale}, eased));
  };
  zoomSequence.Start(duration, show, std::move(callback));
}

Vector2 NovelStillView::CheckZoomPosition(float x, float y, float scale) const {
  if (imageDictionary.empty()) return {x, y};
  const Vector2 frame = GetObject().GetTransform().Size() / 2;
  const Vector2 still = imageDictionary.begin()->second->GetObject().GetTransform().Size() * scale / 2;
  if (still == Vector2()) return {x, y};  // the host still owes it
  return {WithoutGap(x, still.x, frame.x), WithoutGap(y, still.y, frame.y)};
}

void NovelNameWindowView::SetNameText(const std::string& text) {
  nameText->SetText(text);
  GetObject().SetActive(!text.empty());
}

void NovelTalkWindowView::Init() {
  frame->novelSkipButton->SetLabel(ToUpper(skipLabel()));
  frame->logButton->SetLabel(ToUpper(logLabel()));
  NameWindow().SetNameSprite(nullptr);
  NameWindow().SetNameText("");
  SetText("", 0);
  frame->autoButton->SetAuto(false);
}

void NovelTalkWindowView::SetText(const std::string& text, float orderDelayDuration, Callback<> callback) {
  SetVisibleArrowIcon(false);
  frame->talkText->SetView(text, orderDelayDuration, std::move(callback));
}

void NovelTalkWindowView::SetAuto(bool on) {
  SetVisibleArrowIcon(!on);
  frame->hideButton->GetObject().SetActive(!on);
  frame->autoButton->SetAuto(on);
}

void NovelTalkWindowView::SetPause(bool pause) {
  frame->talkText->SetPause(pause);
  shakeSequence.isHeld = pause;
}

void NovelTalkWindowView::Shake(float duration, Callback<> callback) {
  constexpr float swingsASecond = 10, turnASwing = 34;
  const auto show = [this, swings = duration * swingsASecond](float share) {
    const float eased = Eased(Ease::OutSine, share), swing = eased * swings;
    // The factor 1 - eased lets the swings die away and ends the shake at {0, 0}. For a duration
    // of 0.5 there are 5 swings; at a share of 1/3 eased is 0.5 and swing 2.5, so the window is
    // out by half the strength, in a direction turned by 2 * 34.
    const float way = std::sin(swing * std::numbers::pi_v<float>) * NovelDefine::EffectShakeStrength * (1 - eased);
    GetObject().GetTransform().SetAnchoredPosition(Affine2::Rotation(std::floor(swing) * turnASwing).Apply({way, 0}));
  };
  shakeSequence.Start(duration, show, std::move(callback));
}

Tween NovelPageView::FadeIn(float duration) {
  return Fade(Color::White(), 0, duration).OnComplete([this] { fadeImage->SetEnabled(false); });
}

// The fade begins at the alpha of the given colour, so an opaque one covers the page at once. The
// image stays enabled afterwards and covers the page until a FadeIn has ended.
Tween NovelPageView::FadeOut(float duration, const Color& color) { return Fade(color, 1, duration); }

Tween NovelPageView::Fade(const Color& from, float endValue, float duration) {
  // Two tweens on the same image would both write its alpha.
  Tween::Kill(fadeImage);
  fadeImage->SetEnabled(true);
  fadeImage->SetColor(from);
  return Tween::Fade(fadeImage, endValue, duration);
}

}  // namespace Varek::View::Novel
