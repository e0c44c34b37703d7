/*
 * Moves the books of a draw with tweens when the clips call its events. Books finds either the
 * single book or the whole row, and the order stored in each card picks its place and delays its
 * start, so books leave and land one after another. ThrowBooks takes them out of the door and past
 * the upper edge, and DropBooks brings them down to their places, where Land shakes them.
 * RaiseLastBook and LowerLastBook move just the book that ChanceUpBook names, and do nothing if
 * there is none.
 */
#include "game/view/gacha/animation/GachaBookFlight.h"

#include "engine/effects/Effect.h"
#include "engine/motion/AnimationEvents.h"
#include "engine/motion/Tween.h"
#include "game/view/gacha/animation/GachaAnimationBeforeResultController.h"

namespace Varek::View::Gacha {

namespace {

constexpr float outOfSight = 21;

constexpr Vector2 placeOfOne{0, 1.6f};
constexpr float scaleOfOne = 1.9f, scaleOfFive = 1.3f, scaleOfEleven = 0.95f, scaleInFront = 1.7f;
constexpr Vector2 placesOfFive[] = {{-4.7f, 4.6f}, {0, 4.6f}, {4.7f, 4.6f}, {-2.4f, -1.6f}, {2.4f, -1.6f}};
constexpr Vector2 placesOfEleven[] = {{-5.34f, 7},     {-1.78f, 7},    {1.78f, 7},    {5.34f, 7},
                                      {-3.56f, 2.1f},  {0, 2.1f},      {3.56f, 2.1f}, {-5.34f, -2.8f},
                                      {-1.78f, -2.8f}, {1.78f, -2.8f}, {5.34f, -2.8f}};

constexpr double throwTime = 0.55, betweenThrows = 0.06, fallTime = 0.34, betweenFalls = 0.09, raiseTime = 0.4;

// A book without a row card counts as the first, so it starts without delay.
int OrderOf(const Ref<GachaBookResultView>& book) {
  const auto card = book->GachaCardResultView();
  return card ? static_cast<int>(card->InitialBookOrder()) : 0;
}
Ref<GachaCardResultView> CardOf(const Ref<GachaBookResultView>& book) {
  return book->GachaCardResultView() ? book->GachaCardResultView() : book->GachaOneCardResultView();
}

}  // namespace

GachaBookRow::Books GachaBookFlight::Books() const {
  const auto row = GetComponent<GachaBookRow>();
  // The row may be a plain GachaBookRow, which has no single book; the cast then gives null and
  // the list is used.
  const auto* single = dynamic_cast<GachaAnimationBeforeResultController*>(row.Get());
  if (single && single->GetOneGachaBook()) return {single->GetOneGachaBook()};
  return row->GachaAllBooksResultView();
}

GachaBookFlight::Place GachaBookFlight::PlaceOf(const Ref<GachaBookResultView>& book) const {
  // Indexes the tables below, so it must stay under the repeat count: 0 to 4 for five books, 0 to
  // 10 for eleven.
  const int order = OrderOf(book);
  switch (GetComponent<GachaBookRow>()->RepeatCount()) {
    case 1: return {placeOfOne, scaleOfOne};
    case 5: return {placesOfFive[order], scaleOfFive};
    default: return {placesOfEleven[order], scaleOfEleven};
  }
}

void GachaBookFlight::HideBooks() {
  for (const auto& book : Books()) book->GetObject().GetTransform().SetAnchoredPosition({0, outOfSight});
}

void GachaBookFlight::ThrowBooks() {
  constexpr float smallest = 0.12f, halfTurn = 180;
  for (const auto& book : Books()) {
    const int order = OrderOf(book);
    // The last of eleven has order 10: it starts after 0.6 seconds and is gone after 1.15.
    const double delay = betweenThrows * order;
    const Place place = PlaceOf(book);
    Transform& transform = book->GetObject().GetTransform();
    transform.SetAnchoredPosition(door);
    transform.SetScale({smallest, smallest});
    transform.SetRotation(order % 2 ? halfTurn : -halfTurn);
    // Aims at 80 percent of the final x, so the books fan out less than they will stand: -5.34
    // becomes about -4.27.
    Tween::Move(book, {place.at.x * 0.8f, outOfSight}, throwTime).SetEase(Ease::InQuad).SetDelay(delay);
    Tween::Scale(book, place.scale, throwTime).SetDelay(delay);
    Tween::Rotate(book, 0, throwTime).SetDelay(delay);
  }
}

void GachaBookFlight::DropBooks() {
  constexpr float tilt = 24;
  for (const auto& book : Books()) {
    const int order = OrderOf(book);
    const double delay = betweenFalls * order;
    const Place place = PlaceOf(book);
    // Ends a throw that still runs, as its tweens would pull the book back up against the fall.
    Tween::Kill(book);
    Transform& transform = book->GetObject().GetTransform();
    // Starts straight above its place, so the fall is vertical. The last of eleven starts after
    // 0.9 seconds and lands after 1.24.
    transform.SetAnchoredPosition({place.at.x, outOfSight});
    transform.SetScale({place.scale, place.scale});
    transform.SetRotation(order % 2 ? tilt : -tilt);
    Tween::Rotate(book, 0, fallTime).SetDelay(delay);
    Tween::Move(book, place.at, fallTime).SetEase(Ease::InQuad).SetDelay(delay).OnComplete(Guarded(book.Get(), [book] {
      Land(book);
    }));
  }
}

// Reads the rarity that SetBook stored in the card. If that hasn't run since a Reset, the book
// lands as a common one.
void GachaBookFlight::Land(const Ref<GachaBookResultView>& book) {
  constexpr Vector2 squeeze{0.1f, -0.14f};
  constexpr double time = 0.35;
  constexpr int swings = 3, common = 1, rare = 2;
  Tween::Punch(book, squeeze, time, swings);
  for (const auto& effect : book->GetObject().GetComponentsInChildren<Effect>())
    if (effect->GetObject().Name() == "eff_BookLanding") effect->Trigger(CardOf(book)->IsRare() ? rare : common);
}

void GachaBookFlight::RaiseLastBook() {
  const auto book = GetComponent<GachaAnimationBeforeResultController>()->ChanceUpBook();
  if (!book) return;
  // Siblings further back in the list are drawn later, so the enlarged book covers its neighbours.
  book->GetObject().SetAsLastSibling();
  Tween::Move(book, placeOfOne, raiseTime).SetEase(Ease::OutBack);
  Tween::Scale(book, scaleInFront, raiseTime);
}

void GachaBookFlight::LowerLastBook() {
  const auto book = GetComponent<GachaAnimationBeforeResultController>()->ChanceUpBook();
  if (!book) return;
  // Worked out anew from order and count, so nothing has to be remembered from the raise: of
  // eleven, the scale goes from 1.7 back to 0.95.
  const Place place = PlaceOf(book);
  Tween::Move(book, place.at, raiseTime).SetEase(Ease::InOutQuad);
  Tween::Scale(book, place.scale, raiseTime);
}

// Makes the operations known to the clips. A new one needs its own line here.
ANIMATION_EVENT(GachaBookFlight, HideBooks);
ANIMATION_EVENT(GachaBookFlight, ThrowBooks);
ANIMATION_EVENT(GachaBookFlight, DropBooks);
ANIMATION_EVENT(GachaBookFlight, RaiseLastBook);
ANIMATION_EVENT(GachaBookFlight, LowerLastBook);

}  // namespace Varek::View::Gacha
