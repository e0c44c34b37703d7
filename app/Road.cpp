/*
 * Plays the game towards a goal by touch alone. Step notes the current screen, checks the time
 * limits and lets TouchWhatLeadsOn pick the next name from the tables. Touch then taps the middle
 * of the object it finds, or, for a gesture, only stores a way that Glide plays, one pointer event
 * per call. The last name and the times of the last touch and change of screen are kept between
 * steps, to vary the touches and notice a standstill. Once failure is set, Step touches nothing
 * more; HasArrived tells whether the goal is reached.
 */
#include "app/Road.h"

#include <fmt/core.h>

#include <algorithm>

#include "engine/core/Time.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/ui/Input.h"
#include "engine/ui/Screen.h"
#include "engine/ui/Stage.h"
#include "engine/ui/control/InputField.h"
#include "engine/ui/control/Selectable.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/manager/clean/CleanEnemyField.h"
#include "game/view/gacha/GachaBannerView.h"
#include "game/view/gacha/GachaRefusePopupView.h"

using namespace Engine;
using Varek::View::Gacha::GachaBannerView, Varek::View::Gacha::GachaRefusePopupView;

namespace {

constexpr const char *titleButton = "topStartParts", *questMenuButton = "footerButtonViewList1", *nameOfPlayer = "Wren",
                     *drawButton = "gachaButtonViewParent";
constexpr int mostQuestions = 5;  // whether a call of the login is to be tried again
constexpr double longestRoad = 1200;
constexpr double longestStay = 240;   // seconds on one screen
constexpr double longestGlimpse = 2;  // of the title's button, between a popup and the rest of the login
constexpr double longestIdling = 4;   // then it may be a guide who waits for a touch anywhere

// On each screen the first of its names that can be touched, but not the same one twice in a row while there is
// another.
struct Signpost {
  std::string_view screen;
  std::vector<const char*> names;
};
// The order of the names is their priority. On Login the title's button stands last, so it isn't
// tapped while a question or a choice can still be touched.
const Signpost signposts[] = {
    {"Login",
     {"country840", "OkButton", "okButton", "selectFinishButton", "selectCountryButton", "agreeButton", "reagreeButton",
      titleButton}},
    {"TutorialGacha",
     {"TenButtonsBackgroundImage", "ropeSwipeSurfaceManager", "conversationSkipSurface", "openAllView", "okButton"}},
    {"TutorialName", {"okButton", "tutorialInputNameField", "OKButton"}},
    {"TutorialCharacterSelection", {"okButton", "decideButton"}},
    // Behind the result an enemy may stand, and the character may still be ready to strike.
    {"CleanController", {"endButton", "effectQuestNewEffectCloseButton", "enemies", "CharacterSlot"}},
    {"QuestTutorialController",
     {"clickButton", "closeSkillTab", "artButton", "card0", "card1", "card2", "card3", "card4"}},
    {"Mypage", {"tutorialConversationParts", questMenuButton, "questButton", "cleaningButtonView", "okButton"}},
    {"QuestMenu", {"storyQuestButton"}},
    {"QuestAreaMenu", {"questAreaOpenButton"}},
    {"QuestStageMenu", {"questSelectStageButton"}},
    {"QuestUnitTop", {"questJoinStageSelectButton"}},
    {"QuestUnitStandBy", {"tutorialStartOnButton", "startOnButton"}},
    {"QuestBattleController", {"deckCardGroup", "supplyCardButton"}},
    {"PigQuestBattleController", {"deckCardGroup", "supplyCardButton"}},
    {"PelqQuestBattleController", {"deckCardGroup", "supplyCardButton"}},
    {"GveBattleController", {"deckCardGroup", "supplyCardButton"}},
    {"QuestResult", {"okButton"}},
    {"GachaAnimation", {"okButton"}},
    {"CardMerge", {"effectMaskImage"}},
};

// What comes before those signposts on the way to another goal than a quest. The last one stands on all other screens.
struct Destination {
  Road::Goal goal;
  std::vector<Signpost> signposts;
};
// The order counts here too: on CardMerge executeButton comes before material, so the merge is
// started as soon as it can be, and a material is chosen only until then.
const Destination destinations[] = {
    {Road::Goal::Draw,
     {{"GachaAnimation", {"openAllView", "okButton", "ropeSwipeSurfaceManager", "conversationSkipSurface", drawButton}},
      {"", {"footerButtonViewList4"}}}},
    {Road::Goal::Merge,
     {{"MergeMenu", {"cardMergeButton"}},
      {"CardBaseSelection", {"scroller"}},
      {"CardMerge", {"executeButton", "material"}},
      {"CardMaterialSelection", {"okBtn", "cardMergeButton", "cardView", "recommendButton"}},
      {"", {"footerButtonViewList3"}}}},
    {Road::Goal::Guild,
     {{"Mypage", {"headerGuildButton"}},
      {"NotAffiliationGuild", {"gvgSearchButton"}},
      {"GuildSearch", {"okBtn", "joinRequestButton"}},
      {"GuildTop", {"AButton"}},
      {"", {"footerButtonViewList0"}}}},
    {Road::Goal::Battle,
     {{"Mypage", {"joinButton", "headerGvgButton"}},
      {"NotAffiliationGuild", {"gvgSearchButton"}},
      {"GuildSearch", {"okBtn", "joinRequestButton"}},
      {"GuildTop", {"AButton", "footerButtonViewList0"}},
      {"GvgBattleControllerVer2", {"okBtn", "resultBackgroundMask", "deckCardGroup", "supplyCardButton"}},
      {"GvgResult", {"closeButton"}},
      {"", {"footerButtonViewList0"}}}},
};

const std::vector<const char*>* NamesOnWayTo(Road::Goal goal, std::string_view screen) {
  // The first match wins, and an empty screen name matches everything, so it has to stay last
  // within its goal. A quest has no destination and gets null, which leaves it to the signposts
  // alone.
  for (const auto& destination : destinations)
    for (const Signpost& signpost : destination.signposts)
      if (destination.goal == goal && (signpost.screen == screen || signpost.screen.empty())) return &signpost.names;
  return nullptr;
}

constexpr const char* waysOut[] = {"scenarioSceneSkipButton", "okBtn",   "closeButton", "skipButton",
                                   "navigatorTalkSkipButton", "BButton", "tapArea",     "navigatorNextTalkButton"};

Vector2 MiddleOf(const SceneObject& object) {
  // The centre of the rectangle, not the position of the transform, which need not lie in the
  // middle.
  return object.GetTransform().World().Apply(object.GetTransform().LocalRect().Center());
}

// A mask covers the picture alone, so what lies beside that has to wait as well.
bool IsMaskedBeside(Vector2 place) {
  const auto masks = Varek::IEventMask::Instance();
  return !Screen::Picture().Contains(place) && masks && masks->CheckIsMask();
}

bool Reacts(const SceneObject& object) {
  if (!object.GetComponent<IPointerClick>() && !object.GetComponent<IPointerDown>()) return false;
  const auto control = object.GetComponent<Selectable>();
  if (control && !(control->IsEnabled() && control->CanInteract())) return false;
  // What lies on top at the middle has to belong to this object. Under a popup the hit is
  // something else, and the button counts as out of reach.
  const auto hit = Stage::ObjectAt(MiddleOf(object));
  return hit && hit->IsChildOf(object) && !IsMaskedBeside(MiddleOf(object));
}

// A card that is in use, for one: a tap only tells why.
bool IsVeiled(const SceneObject& object) {
  // Looks at direct children only. Find asks this on every level, so a veil also rules out all
  // that is below the veiled object.
  return std::ranges::any_of(object.Children(),
                             [](const auto* part) { return part->Name() == "cardGrayoutImage" && part->IsActive(); });
}

// The first thing that reacts, on an object of that name or below it.
const SceneObject* Find(const SceneObject& at, std::string_view name, bool isBelowIt = false) {
  if (!at.IsActive() || IsVeiled(at)) return nullptr;
  // Once the name has matched, anything below it will do, so a name may be that of a mere
  // container with the button inside. The object itself is tried before its children.
  isBelowIt = isBelowIt || at.Name() == name;
  if (isBelowIt && Reacts(at)) return &at;
  for (const auto* child : at.Children())
    if (const auto* found = Find(*child, name, isBelowIt)) return found;
  return nullptr;
}

const SceneObject* Find(std::string_view name) {
  const SceneObject* found = nullptr;
  // False ends the search at the first root with a hit; going on would overwrite it with the next
  // root's result.
  SceneObject::ForEachRoot([&](SceneObject& root) { return !(found = Find(root, name)); });
  return found;
}

std::vector<Ref<GachaBannerView>> BannersInSight() {
  std::vector<Ref<GachaBannerView>> banners;
  SceneObject::ForEachRoot([&](SceneObject& root) {
    for (const auto& banner : root.GetComponentsInChildren<GachaBannerView>())
      if (Find(banner->GetObject(), "bannerButton")) banners.push_back(banner);
    return true;
  });
  return banners;
}

void Point(PointerPhase phase, Vector2 place) {
  // Pointer events count y from the opposite edge: on a screen 1334 high, a place at y 1000 is
  // sent as 334.
  Input::Handle(PointerEvent{phase, 0, place.x, Screen::Size().y - place.y});
}

void TapAt(Vector2 place) {
  for (const auto phase : {PointerPhase::Down, PointerPhase::Up}) Point(phase, place);
}

// What isn't tapped, and the finger's way; none while it can't be done.
struct Gesture {
  std::string_view name;
  std::vector<Vector2> (*way)();
};

std::vector<Vector2> PullRope() {
  constexpr int places = 8;
  constexpr float length = 300;
  const auto rope = Input::PlaceOf("ropeSwipeSurfaceManager");
  std::vector<Vector2> way;
  // At scale 1 the eight places lie 37.5 apart, from 0 to 262.5 below the rope's own. Without a
  // rope the way stays empty, and Touch reports that nothing was done.
  for (int i = 0; rope && i < places; i++) way.push_back(*rope - Vector2{0, length * Screen::Scale() * i / places});
  return way;
}

// One colour after the other, as soon as the last wave has been swept.
std::vector<Vector2> StrokeOverWave() {
  const auto object = SceneObject::Find("enemies");
  const auto field = object ? object->GetComponent<Varek::Manager::Clean::CleanEnemyField>() : nullptr;
  if (!field || !field->targetEnemy.empty()) return {};
  auto enemies = field->Occupied();
  // Puts enemies of one colour next to each other and keeps their order within it: colours 2, 1, 2
  // become 1, 2, 2.
  std::ranges::stable_sort(enemies, {}, [](const auto& slot) { return slot->info->colorTypeNum; });
  std::vector<Vector2> way;
  for (const auto& enemy : enemies) way.push_back(enemy->enemy->TouchArea()->PlaceOnScreen());
  return way;
}

std::vector<Vector2> TouchFigure() {
  const auto figure = Input::PlaceOf("CharacterSlot");
  // A way of one place: Glide presses in one call and lifts in the next, while TapAt does both at
  // once.
  return figure ? std::vector{*figure} : std::vector<Vector2>();
}

constexpr Gesture gestures[] = {
    {"CharacterSlot", TouchFigure}, {"ropeSwipeSurfaceManager", PullRope}, {"enemies", StrokeOverWave}};

}  // namespace

Road::Road(Goal goal) : goal(goal), startedAt(Time::UnscaledNow()) {}

const char* Road::NameOf(Goal goal) {
  // The goal is the index, so the names have to stand in the order of the enum, and a new goal
  // needs a name here.
  constexpr const char* names[] = {"quest", "draw", "merge", "guild", "battle"};
  return names[static_cast<int>(goal)];
}

// A way of three places takes four calls: down, move, move, and then up at the last place. The
// call that lifts the finger already returns false, as does one with nothing to do.
bool Road::Glide() {
  if (way.empty() && !isDown) return false;
  if (way.empty()) {
    Point(PointerPhase::Up, finger);
    return isDown = false;
  }
  finger = way.front();
  way.erase(way.begin());
  Point(std::exchange(isDown, true) ? PointerPhase::Move : PointerPhase::Down, finger);
  return true;
}

bool Road::Touch(const std::string& name) {
  // Names with a gesture never get a plain tap. Their way is worked out anew at each touch, and an
  // empty one means that it can't be done now, so the caller tries its next name.
  if (const auto* gesture = std::ranges::find(gestures, name, &Gesture::name); gesture != std::end(gestures)) {
    way = gesture->way();
    if (!way.empty() && beforeTouch) beforeTouch(name);
    return !way.empty();
  }
  const auto* object = Find(name);
  if (!object) return false;
  const Vector2 place = MiddleOf(*object);
  if (beforeTouch) beforeTouch(name);
  TapAt(place);
  return true;
}

std::string Road::Screen() { return SceneManager::Loaded().empty() ? "" : SceneManager::Active()->Name(); }

bool Road::HasArrived() const {
  const std::string now = Screen();
  switch (goal) {
    case Goal::Quest: return now == "QuestResult" && Find("okButton");
    case Goal::Draw:
      return now == "GachaAnimation" && (Find("gachaAllBooksResultView") || Find("gachaOneBookResultView"));
    // The headline only has to exist, hence SceneObject::Find; the other goals wait for something
    // that can be touched.
    case Goal::Merge: return now == "CardMerge" && SceneObject::Find("headline");
    case Goal::Guild: return now == "GuildTop" && Find("guildMemberListButton");
    case Goal::Battle: return now == "GvgResult" && Find("gvgRewardDataListButton");
  }
  return false;
}

std::string Road::Step() {
  const double now = Time::UnscaledNow();
  // exchange stores the new name and gives back the old one, so this compares the last step with
  // this one. A new screen restarts the clocks for the stay and for idling.
  if (std::exchange(screen, Screen()) != screen) cameAt = touchedAt = now;
  if (now - startedAt > longestRoad) failure = "the way goes in circles";
  if (now - cameAt > longestStay) failure = fmt::format("nothing leads on from the screen {}", screen);
  // Before the first tap on it the title's button is nothing unusual. After that, Step waits while
  // it is in sight, and fails once it has been there for more than two seconds without a break.
  const bool isAtTitle = titleTaps > 0 && Find(titleButton);
  if (!isAtTitle) titleCameAt = now;
  if (now - titleCameAt > longestGlimpse) failure = "the player is back at the title";
  if (titleQuestions > mostQuestions) failure = "the servers don't answer";
  if (!failure.empty() || isAtTitle) return {};

  const std::string name = TouchWhatLeadsOn();
  titleTaps += name == titleButton;
  // Counts the questions answered during the login. The sixth makes the next step fail.
  titleQuestions += screen == "Login" && name == "okBtn";
  if (name.empty() && now - touchedAt < longestIdling) return {};
  // Or a page beside the road, from which the footer leads back.
  if (name.empty() && !(goal == Goal::Quest && Touch(questMenuButton))) TapAt(Engine::Screen::Size() / 2);
  // Set after a blind tap as well, so that those come about four seconds apart and not at every
  // step. The name returned is then empty.
  touchedAt = now;
  return name;
}

// What is behind a banner may cost more than the player has, who is then asked into a shop, or a video, or be over for
// today. The next one may be free.
std::string Road::ChooseBanner() {
  constexpr double longestArrival = 3;  // of what can be drawn on a page
  // lastName is left as it is when a popup is cancelled, so that the draw button which led there
  // is still known below.
  if (Touch("cancelButton")) return "cancelButton";
  if (SceneObject::FindFirst<GachaRefusePopupView>()) return Touch("cancelBtn") ? "cancelBtn" : "";
  const auto goBack = [&]() -> std::string {
    for (const char* name : {"returnButton", "stepupReturnButton"})
      if (Touch(name)) return lastName = name;
    return {};
  };
  const auto banners = BannersInSight();
  if (banners.empty()) {
    // If the draw button was the last thing touched and can be touched again, the draw came to
    // nothing. Without that button the page gets three seconds to show it before the way leads
    // back.
    const bool canDraw = Find(drawButton), wasRefused = lastName == drawButton;
    const bool isOver = !canDraw && Time::UnscaledNow() - touchedAt > longestArrival;
    return (canDraw && wasRefused) || isOver ? goBack() : "";
  }
  for (const auto& banner : banners) {
    // Not null: BannersInSight kept this banner because of the same search, and the loop ends with
    // its first tap.
    const auto* button = Find(banner->GetObject(), "bannerButton");
    // insert tells whether the id is new, so each banner is tried once on this road, even after a
    // return to the list.
    if (!triedBanners.insert(banner->BannerDataModel()->bannerMstId).second) continue;
    if (beforeTouch) beforeTouch("bannerButton");
    TapAt(MiddleOf(*button));
    return lastName = "bannerButton";
  }
  const std::string back = goBack();  // from a list behind a banner
  if (back.empty()) failure = "the player can pay for none of the draws in sight";
  return back;
}

std::string Road::TouchWhatLeadsOn() {
  // Only an empty field is filled. In the next step it has its text, and the search goes on to the
  // buttons.
  if (const auto field = InputField::Current(); field && field->GetText().empty()) {
    Input::Handle(TextEvent{nameOfPlayer});
    Input::Handle(EditKeyEvent{EditKey::Enter});
    return lastName = nameOfPlayer;
  }
  // An empty name without a failure means that the banners have nothing to offer now, and the
  // tables below get their turn.
  if (goal == Goal::Draw && screen == "GachaAnimation")
    if (const std::string name = ChooseBanner(); !name.empty() || !failure.empty()) return name;
  // Here the same name may be touched again and again, unlike in the signposts below.
  if (const auto* names = NamesOnWayTo(goal, screen))
    for (const char* name : *names)
      if (Touch(name)) return lastName = name;
  // Where both can be touched, deckCardGroup and supplyCardButton take turns in a battle on the
  // way to a quest, as the last name is passed over.
  for (const Signpost& signpost : signposts)
    for (const char* name : signpost.names)
      if (signpost.screen == screen && name != lastName && Touch(name)) return lastName = name;
  if (!lastName.empty() && Touch(lastName)) return lastName;
  // Tried last, on any screen, and not kept in lastName, so closing a popup doesn't upset the
  // turns above.
  for (const char* name : waysOut)
    if (Touch(name)) return name;
  return {};
}
