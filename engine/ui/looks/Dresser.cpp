/*
 * Gives components their parts and looks as they are dressed. Start hands Dress to SceneObject;
 * Dress furnishes a control by its Kind and applies the theme, then lets FurnishView line up the
 * parts of a view in a PlainColumn, and last applies the file of the component's class. The order
 * matters, as each step builds on what the earlier ones made and the class's own file has the last
 * word. SceneFiles supplies both the theme and the class files.
 */
#include "engine/ui/looks/Dresser.h"

#include <algorithm>
#include <unordered_map>

#include "engine/core/scene/Wired.h"
#include "engine/data/Text.h"
#include "engine/motion/Particles.h"
#include "engine/stage/Camera.h"
#include "engine/stage/Sorting.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Mask.h"
#include "engine/ui/control/Button.h"
#include "engine/ui/control/Dropdown.h"
#include "engine/ui/control/InputField.h"
#include "engine/ui/control/ScrollView.h"
#include "engine/ui/control/Slider.h"
#include "engine/ui/control/Toggle.h"
#include "engine/ui/layout/PlainColumn.h"
#include "engine/ui/looks/Backdrop.h"
#include "engine/ui/looks/Looks.h"
#include "engine/ui/looks/SceneFiles.h"

namespace Engine {

namespace {

template <class T>
Ref<T> Part(SceneObject& object, const char* name) {
  // A child that already has this name is used as it is; only a new one is stretched over its
  // parent.
  auto child = object.Child(name);
  if (!child) {
    child = SceneObject::Create(name, &object);
    child->GetTransform().Stretch();
  }
  return child->NeedComponent<T>();
}

void Label(SceneObject& object, const char* part = "label") {
  Part<Text>(object, part)->SetText(Looks::NameInWords(object.Name()));
}

void FurnishLabelled(SceneObject& object) {
  object.NeedComponent<Image>();
  Label(object);
}

// The layer that a canvas most likely belongs to.
void FurnishCanvas(SceneObject& object) {
  if (object.Parent()) object.GetTransform().Stretch();
  static constexpr std::pair<const char*, Layer> words[] = {
      {"back", Layer::BackUI},     {"popup", Layer::PopupUI},     {"header", Layer::HeaderUI},
      {"footer", Layer::FooterUI}, {"cutin", Layer::CutinSprite}, {"transition", Layer::TransitionUI},
      {"system", Layer::SystemUI}};
  // The first word in the list that occurs anywhere in the name decides, so "HeaderBackground"
  // contains "back" and goes to BackUI, not HeaderUI. Without a match the canvas keeps its layer.
  const std::string name = ToLower(object.Name());
  for (const auto& [word, layer] : words)
    if (name.find(word) != name.npos) return object.GetComponent<Canvas>()->SetLayer(layer);
}

// The parts that a kind of control works with. Its looks are those of the theme with that name.
struct Kind {
  const char* name;
  bool (*is)(const Component&);
  void (*furnish)(SceneObject&);
};
template <class T>
bool Is(const Component& component) {
  return dynamic_cast<const T*>(&component) != nullptr;
}
// KindOf takes the first entry that fits, and Is also accepts derived classes. A class therefore
// has to stand before any base of its that is listed too, or it would be furnished as that base.
constexpr Kind kinds[] = {
    {"Option", Is<DropdownOption>, FurnishLabelled},
    {"Button", Is<Button>, FurnishLabelled},
    {"Toggle", Is<Toggle>,
     [](SceneObject& o) {
       o.NeedComponent<Image>();
       Part<Image>(o, "mark");
       Label(o);
     }},
    {"Slider", Is<Slider>,
     [](SceneObject& o) {
       o.NeedComponent<Image>();
       Part<Image>(o, "fill");
       Part<Image>(o, "handle");
     }},
    {"InputField", Is<InputField>,
     [](SceneObject& o) {
       o.NeedComponent<Image>();
       o.NeedComponent<RectMask>();
       Label(o, "placeholder");
       // Emptied, so that the input doesn't begin with its own name as its content.
       Part<Text>(o, "text")->SetText("");
     }},
    {"Dropdown", Is<Dropdown>, FurnishLabelled},
    {"ScrollView", Is<ScrollView>,
     [](SceneObject& o) {
       o.NeedComponent<Image>();
       o.AddComponent<RectMask>();
       o.GetComponent<ScrollView>()->Content()->GetTransform().Stretch();
     }},
    {"Text", Is<Text>, [](SceneObject& o) { o.GetComponent<Text>()->SetText(Looks::NameInWords(o.Name())); }},
    {"Image", Is<Image>, [](SceneObject& o) { o.GetComponent<Image>()->SetSprite(Sprite::Missing(o.Name())); }},
    {"RawImage", Is<RawImage>, [](SceneObject&) {}},
    {"Canvas", Is<Canvas>, FurnishCanvas},
};

// None for what is no control. Asked once a class, as a screen has thousands of components.
const Kind* KindOf(const Component& component) {
  // Allocated once and never freed, so it can still be asked while other static objects are being
  // destroyed.
  static auto& known = *new std::unordered_map<const ComponentType*, const Kind*>;
  const auto [at, isNew] = known.try_emplace(&component.Type(), nullptr);
  // A class that fits no kind keeps its null entry, which spares it the search the next time as
  // well.
  if (isNew) {
    const auto found = std::ranges::find_if(kinds, [&](const Kind& kind) { return kind.is(component); });
    if (found != std::end(kinds)) at->second = found;
  }
  return at->second;
}

void Panel(PlainColumn& column) {
  SceneObject& object = column.GetObject();
  const Json& looks = SceneFiles::Theme()["looks"];
  Json caption = looks["Caption"];
  caption.Set("text", Looks::NameInWords(object.Name()));
  // The caption is listed after the view's look, with the object's name in words as its text. The
  // Backdrop is fetched only after the looks have been applied.
  Looks::Apply(object, Json::Object({{"back", Json::Array({looks["View"], caption})}}), "scenes/theme.json");
  column.SetPanel(object.GetComponent<Backdrop>());
}

// A field without any component holds what the program puts there later.
void FurnishContainer(SceneObject& object) {
  // Anything that already has a component or a child is left alone. The size set here is only a
  // start, as the column grows with its content.
  if (!object.Components().empty() || !object.Children().empty()) return;
  object.GetTransform().SetSize({300, 44});
  Panel(*object.AddComponent<PlainColumn>());
}

// Copies, whose names end in "(Clone)", don't count as screens even while they have no parent.
bool IsSceneRoot(const SceneObject& object) { return !object.Parent() && !object.Name().ends_with("(Clone)"); }

// False when the view has no parts that a column could place.
bool AddParts(Component& view, const SceneObject& object, PlainColumn& column) {
  bool hasAny = false, isAfterImage = false;  // words stand beside their picture
  for (auto* field = view.Fields(); field; field = field->Next()) {
    std::vector<SceneObject*> parts;
    field->Collect(parts);
    for (auto* part : parts) {
      // Only direct children can be lined up here; parts deeper down belong to another object's
      // layout.
      if (part->Parent() != &object) continue;
      FurnishContainer(*part);
      // These fill the screen, or show nothing until they are played.
      if (part->GetComponent<Canvas>() || part->GetComponent<Particles>()) continue;
      if (part->GetComponent<StageGraphic>() || part->GetComponent<Camera>()) continue;
      const bool isControl = static_cast<bool>(part->GetComponent<Selectable>());
      // Further parts of the same field go on in the row of the first. A text also joins the row
      // when the part before it was a plain picture, even from another field: an icon followed by
      // its caption share one row. Controls count as neither, since a button has an Image too.
      column.Add(*part, part != parts.front() || (isAfterImage && !isControl && part->GetComponent<Text>()));
      isAfterImage = !isControl && part->GetComponent<Image>();
      hasAny = true;
    }
  }
  return hasAny;
}

void FurnishView(Component& view) {
  SceneObject& object = view.PartsObject();
  const bool isScreen = IsSceneRoot(view.GetObject()) || object.GetComponent<Canvas>();
  // Asked before NeedComponent creates the column. Several views may share one object, and only
  // the first sets up the screen or the panel, while the later ones just add their parts.
  const bool isFirst = !object.GetComponent<PlainColumn>();
  const auto column = object.NeedComponent<PlainColumn>();
  if (isFirst && isScreen) {
    object.GetTransform().Stretch();
    column->FillScreen();
  }
  const bool hasParts = AddParts(view, object, *column);
  // A first view without parts switches the column off, a later one with parts switches it on
  // again, and a later one without any leaves it as it is.
  if (isFirst || hasParts) column->SetEnabled(hasParts);
  if (!hasParts) return;
  const bool isButton = static_cast<bool>(object.GetComponent<Button>());
  // A button with parts of its own needs no words of ours.
  if (const auto label = isButton ? object.Child("label") : Ref<SceneObject>()) label->DestroyNow();
  // A screen keeps its size and has no panel; a column that was there before has been through this
  // already.
  if (!isFirst || isScreen) return;
  if (!isButton) Panel(*column);
  column->Arrange();  // now, as templates to copy from are never laid out
}

// A file may go on from that of another class: "like": "CardView".
void ApplyFile(Component& component, const Json& look, const std::string& origin) {
  if (!look.Has("like")) return Looks::Apply(component, look, origin);
  // What the other file says is applied first, so that this one can override it. That file may
  // itself have a "like", so the chain has to end in a file without one.
  ApplyFile(component, SceneFiles::Named(look["like"].Text()), origin);
  Json own = look;
  own.Remove("like");
  Looks::Apply(component, own, origin);
}

}  // namespace

void Dresser::Start() { SceneObject::SetDresser(Dress); }

void Dresser::Dress(Component& component) {
  SceneObject& object = component.GetObject();
  const Kind* const kind = KindOf(component);
  // The parts must exist before the theme is applied, as the theme's look is meant for the
  // furnished object.
  if (kind) {
    kind->furnish(object);
    Looks::Apply(object, SceneFiles::Theme()["looks"][kind->name], "scenes/theme.json");
  }
  // Of the listed kinds, only a button is also treated as a view, because it may have parts of its
  // own. FurnishView then removes the label that was furnished above.
  if ((!kind || Is<Button>(component)) && component.Fields()) FurnishView(component);
  const Json& look = SceneFiles::Of(component.Type());
  if (!look.IsNull()) ApplyFile(component, look, SceneFiles::PathFor(component.Type()));
}

}  // namespace Engine
