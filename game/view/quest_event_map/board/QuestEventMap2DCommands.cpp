/*
 * Translates the commands of a script into events whose steps act on the party, graph, scenery and
 * scroll view. Prepare clears the particles of the former script, brings in temporary characters
 * and hands CreateEvent to the run, which calls it for each command. CreateEvent looks up some
 * targets at once and leaves others to the lambdas, so it matters whether a position is read while
 * preparing or while playing. Movements that take time are tweens wrapped in routines, which the
 * run awaits. A wrong index or target throws, and the run confines that to the one command.
 */
#include "engine/ui/Input.h"
#include "game/view/quest_event_map/board/QuestEventMap2DView.h"

// What each command of a script does on the board.
namespace Varek::View::QuestEventMap {

namespace {

[[noreturn]] void ThrowUnsupported(MapConfigEventCommandTarget target) {
  throw std::logic_error(fmt::format("サポート外:{}", NameOf(target)));
}

template <class List>
const auto& At(const List& list, int index) {
  // The index is checked: one past the end throws, and so does a negative one, which turns into a
  // huge size_t.
  return list.at(static_cast<size_t>(index));
}

Vector2 PositionOf(const SceneObject& object) { return object.GetTransform().AnchoredPosition(); }

Routine AwaitTouch() {
  // Press and release are awaited in turn, so a finger that is already down when the command
  // starts doesn't count until it is lifted and put down again.
  co_await Until([] { return Input::FirstFinger().wentDown; });
  co_await Until([] { return Input::FirstFinger().wentUp; });
}

// Gives a tween the type that a play step must return.
Routine Await(Tween tween) { co_await tween; }

}  // namespace

Vector2 QuestEventMap2DView::GetEventTargetPositionOnMap(Target target, int targetIndex) const {
  switch (target) {
    case Target::Party: return Map().party->GetCharacterPosition(targetIndex);
    case Target::Installation: return PositionOf(At(installationList, targetIndex).animatorObject->GetObject());
    case Target::Space: return Map().mapGraph->GetSpace(targetIndex)->GetPosition();
    case Target::Screen: return PositionOf(screenParent->GetObject());
    case Target::ControlPoint: return PositionOf(*At(controlPointList, targetIndex));
    case Target::Decoration: return PositionOf(At(decorationList, targetIndex)->GetObject());
    // A message box has no place on the map, so asking for one ends in the throw below.
    case Target::MessageBox: break;
  }
  ThrowUnsupported(target);
}

Ref<Animator> QuestEventMap2DView::GetEventTargetAnimator(Target target, int targetIndex) const {
  switch (target) {
    case Target::Party: return Map().party->GetCharacterAnimator(targetIndex);
    case Target::Installation: return At(installationList, targetIndex).animatorObject->animator;
    case Target::Space: return Map().mapGraph->GetSpace(targetIndex)->animator;
    case Target::MessageBox: return At(messageBoxList, targetIndex)->animator;
    case Target::Decoration: return At(decorationList, targetIndex)->GetComponent<Animator>();
    case Target::Screen:
    // Neither of these two has an animator to play.
    case Target::ControlPoint: break;
  }
  ThrowUnsupported(target);
}

QuestEventMap2DEvent QuestEventMap2DView::CreateEvent(const MapConfigEventCommandData& command) {
  const auto party = Ref<MapParty>(Map().party);
  const auto graph = Ref<MapGraph>(Map().mapGraph);
  // Shorthand for changes without duration: isImmediately moves the change from its turn in the
  // script to the preparation. The lambdas passed to it copy the command and the references,
  // because they run after this method has returned.
  const auto atOnce = [&](auto apply) { return QuestEventMap2DEvent::AtOnce(command.isImmediately, std::move(apply)); };
  switch (command.type) {
    using enum MapConfigEventCommandType;
    case Pause: return QuestEventMap2DEvent::Pause(command);
    case SoundPlay: return QuestEventMap2DEvent::PlaySound(command);
    case AnimatorObjectPlay: return CreateAnimatorObjectEvent(command);
    case ParticlePlay: return CreateParticleEvent(command);
    case PlayAnimatorAnimation:
      // The animator is looked up now, not when the command plays, so its target has to exist
      // while the script is prepared.
      return QuestEventMap2DEvent::PlayAnimatorAnimation(GetEventTargetAnimator(command.target, command.targetIndex),
                                                         command);
    case WaitTouch: return {.play = AwaitTouch};

    case MovePartyTo:
      return {
          .initialize = [=] { party->SetCharactersPosition(*graph, command.indexMoveFrom); },
          .play =
              [=] { return party->MovePartyTo(graph, command.indexMoveFrom, command.indexMoveTo, command.duration); }};
    case SetPartyPositionAtSpace: return atOnce([=] { party->SetCharactersPosition(*graph, command.index); });
    case PartyVisibilitySwitch:
      return atOnce([=] {
        if (command.isTargetAll) return party->SwitchVisibility(command.toggle);
        party->SwitchVisibility(command.index, command.toggle);
      });
    case PartyFlipAnimationSwitch: return atOnce([=] { party->SwitchFlipAnimation(command.toggle); });
    case PlayPartyAnimation: return {.play = [=] { return party->PlayAnimation(command.animationName); }};
    // Who joins for the scene has been there since its beginning.
    case PrepareTemporaryCharacterUntil: return {.postProcess = [=] { party->DestroyLeadTemporaryCharacter(); }};

    case SpaceAppear: {
      const auto space = graph->GetSpace(command.index);
      // The space is closed while the script is prepared and turns New when its turn comes. The
      // false makes this a play step whatever the command's isImmediately says; otherwise the next
      // line would overwrite it.
      auto event = QuestEventMap2DEvent::AtOnce(false, [=] { space->SetStatus(SpaceStatus::New); });
      event.initialize = [=] { space->SetStatus(SpaceStatus::Closed); };
      return event;
    }
    case ConnectionAppear:
      return {.initialize =
                  [=] {
                    // Lines that can grow are shrunk to nothing beforehand, so that
                    // DrawConnections can draw them out from their first space. Static ones stay
                    // whole.
                    for (const auto& line : graph->GetConnectionsTo(command.index)) line->SetVisibilityRate(0);
                  },
              .play = [=, this] { return DrawConnections(command.index, command.duration); }};
    // The box is looked up while the event is created, so a wrong id drops this command then and
    // not in the middle of the script.
    case ApplyMessage: return atOnce([=, box = At(messageBoxList, command.id)] { box->SetText(command.message); });

    case LookTarget: {
      // The target's place is read when the step runs. A view that follows a walk therefore goes
      // to where the party has arrived, not to where it stood during preparation.
      const auto where = [=, this] { return GetEventTargetPositionOnMap(command.target, command.targetIndex); };
      if (command.isImmediately) return {.initialize = [=, this] { SetScrollPosition(where()); }};
      return {.play = [=, this] { return LookAt(where(), command.duration); }};
    }
    case Zoom: return {.play = [=, this] { return ZoomTo(command.scale, command.duration); }};
    case FadeBackgroundColor: {
      const auto image = Ref<Image>(Map().backgroundImage);
      return {
          .initialize = [=] { image->SetColor(command.colorFrom); },
          .play =
              [=, this] {
                const auto set = [=](Color color) { image->SetColor(color); };
                return Await(Tween::Value(command.colorFrom, command.colorTo, command.duration, set).SetTarget(this));
              }};
    }
    case ChangeCanvasSettings: return atOnce([=, this] { SetSortingOrder(command.canvas, command.sortingOrder); });

    case PlayPostEffect:
    case LevelChange: break;
  }
  Log::Error("not defined:{}", NameOf(command.type));
  // An event without steps takes no part in its group, so the rest of the script goes on.
  return {};
}

QuestEventMap2DEvent QuestEventMap2DView::CreateAnimatorObjectEvent(const MapConfigEventCommandData& command) {
  // One copy is kept for each id. The first command with an id makes and places it; later ones
  // play their animation on the same copy, at the place it already has. If placing it throws, the
  // entry stays empty and the next command with that id tries again.
  auto& object = eventAnimatorObjectDic[command.id];
  if (!object) {
    const bool isOnScreen = command.target == Target::Screen;
    const Vector2 position = isOnScreen ? Vector2() : GetEventTargetPositionOnMap(command.target, command.targetIndex);
    object = PlaceCopy(command.origin, (isOnScreen ? screenParent : Map().particlesParent)->GetObject(), position);
  }
  return QuestEventMap2DEvent::PlayAnimatorAnimation(object->animator, command);
}

QuestEventMap2DEvent QuestEventMap2DView::CreateParticleEvent(const MapConfigEventCommandData& command) {
  const bool isOnScreen = command.target == Target::Screen;
  // The copy is made during preparation, but its position is read when it plays, so it appears
  // where the target stands by then. The list keeps it until the next Prepare destroys it.
  const auto particle =
      PlaceParticles(command.particle, (isOnScreen ? screenParent : Map().particlesParent)->GetObject());
  eventParticleList.push_back(particle);
  return {.play = [=, this] {
    const Vector2 position = isOnScreen ? Vector2() : GetEventTargetPositionOnMap(command.target, command.targetIndex);
    return PlayParticles(particle, position);
  }};
}

Routine QuestEventMap2DView::PlayParticles(Ref<Particles> particle, Vector2 position) {
  particle->GetObject().GetTransform().SetAnchoredPosition(position);
  double seconds = 0;  // of the foremost; the others may go on
  for (const auto& fountain : particle->GetObject().GetComponentsInChildren<Particles>(true)) {
    fountain->Play();
    // The first duration other than 0 sets the wait: with 0, 2 and 5 seconds it is 2. Without any
    // data it is 0.
    if (seconds == 0 && fountain->Data()) seconds = fountain->Data()->duration;
  }
  co_await Seconds(seconds);
}

Routine QuestEventMap2DView::LookAt(Vector2 position, float duration) {
  const auto set = [this](Vector2 at) { SetScrollPosition(at); };
  co_await Tween::Value(GetScrollPosition(), position, duration, set).SetTarget(this);
}

Routine QuestEventMap2DView::ZoomTo(float scale, float duration) {
  auto& content = scrollView->scrollViewContent->GetObject().GetTransform();
  const auto set = [this, &content](float value) {
    // The same point of the map stays in the middle.
    const Vector2 position = GetScrollPosition();
    content.SetScale({value, value});
    SetScrollPosition(position);
  };
  // Starts from the present x scale and sets both axes alike, so going to 1.5 after a zoom to 2
  // shrinks the map.
  co_await Tween::Value(content.Scale().x, scale, duration, set).SetTarget(this);
}

Routine QuestEventMap2DView::DrawConnections(int indexTo, float duration) {
  const auto set = [lines = Map().mapGraph->GetConnectionsTo(indexTo)](float rate) {
    for (const auto& line : lines) line->SetVisibilityRate(rate);
  };
  co_await Tween::Value(0.0f, 1.0f, duration, set).SetTarget(this);
}

void QuestEventMap2DView::Prepare(const CommandSequence& sequentialCommands) {
  // Comes before the run creates its events, since these fill the list again. A particle may be
  // gone already, hence the test.
  for (const auto& particle : std::exchange(eventParticleList, {}))
    if (particle) particle->GetObject().DestroyNow();
  for (const auto& commands : sequentialCommands)
    for (const auto& command : commands)
      if (command.type == MapConfigEventCommandType::PrepareTemporaryCharacterUntil)
        Protect("a command of a board's script",
                [&] { Map().party->CreateTemporaryCharacter(command.leaveCharacterPrefab); });
  // Temporary characters must have joined by now, because creating an event may look up a member's
  // animator by index, and theirs come last in the party.
  run.Prepare(sequentialCommands, [this](const auto& command) { return CreateEvent(command); });
}

}  // namespace Varek::View::QuestEventMap
