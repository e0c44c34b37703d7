/*
 * Shows one of several options and lets the player choose another from a list that exists only
 * while it is open. Open builds the list below the dropdown's own object, Choose closes it and
 * sets the value, and a touch outside just closes it. The value stays a valid index as long as
 * there are options.
 */
#include "engine/ui/control/Dropdown.h"

#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Screen.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/ListView.h"

namespace Engine {

namespace {

constexpr size_t MostVisible = 8;

Ref<Text> LabelOf(const SceneObject& object) {
  const auto label = object.Child("label");
  return label ? label->GetComponent<Text>() : Ref<Text>();
}

// Takes every touch beside the open list.
Ref<Button> Surround(SceneObject& list) {
  const auto object = SceneObject::Create("outside", &list);
  const auto button = object->AddComponent<Button>();
  // In units, and twice the screen, so that it reaches every edge even from a corner.
  object->GetTransform().SetSize(Screen::Size() * 2 / Screen::Scale());
  // Unseen, but touches are only found on objects with a graphic.
  object->NeedComponent<Image>()->SetColor(Color::Clear());
  if (const auto label = LabelOf(*object)) label->SetText("");
  return button;
}

Ref<Dropdown>& LastOpened() {
  static auto& dropdown = *new Ref<Dropdown>;
  return dropdown;
}

}  // namespace

// LastOpened isn't cleared on closing, so IsOpen decides.
Ref<Dropdown> Dropdown::Current() { return LastOpened() && LastOpened()->IsOpen() ? LastOpened() : Ref<Dropdown>(); }

void Dropdown::SetOptions(std::vector<std::string> newOptions) {
  Close();
  options = std::move(newOptions);
  Set(value, false);
  // Set returns early when the index is unchanged, though the words behind it may be new.
  ShowValue();
}

void Dropdown::Set(int index, bool isTold) {
  // With three options 5 becomes 2; with none the index is 0.
  index = std::clamp(index, 0, std::max(0, static_cast<int>(options.size()) - 1));
  if (index == value) return;
  value = index;
  ShowValue();
  if (isTold) onValueChanged(value);
}

void Dropdown::ShowValue() {
  if (const auto label = LabelOf(GetObject()); label && !options.empty())
    label->SetText(options[static_cast<size_t>(value)]);
}

void Dropdown::OnPointerClick(const Pointer& pointer) {
  if (CanInteract()) {
    if (IsOpen())
      Close();
    else
      Open();
  }
}

void Dropdown::Open() {
  if (IsOpen() || options.empty()) return;
  LastOpened() = this;
  list = SceneObject::Create("list", &GetObject());
  // With a layer of its own the list is drawn apart from the objects around it.
  list->AddComponent<Canvas>()->SetLayer(Layer::SystemUI);
  // Created before the options, so it lies behind them and leaves them their touches.
  Surround(*list)->onClick.Add({this, &Dropdown::Close});

  const auto view = SceneObject::Create("options", list.Get())->AddComponent<ListView>();
  const auto original = SceneObject::Create("option", list.Get())->AddComponent<DropdownOption>();
  original->GetObject().NeedComponent<Image>();
  original->GetObject().SetActive(false);

  const Vector2 size = GetObject().GetTransform().Size();
  const float height = size.y * static_cast<float>(std::min(options.size(), MostVisible));
  original->GetObject().GetTransform().SetSize(size);
  auto& place = view->GetObject().GetTransform();
  place.SetSize({size.x, height});
  // With rows of 60 units and 12 options the list is 480 high. It opens downwards if the dropdown
  // stands more than 540 units above the lower edge, and its middle is then moved by 270, half of
  // both heights.
  const bool hasRoom = GetObject().GetTransform().WorldPosition().y > (height + size.y) * Screen::Scale();
  place.SetAnchoredPosition({0, (height + size.y) / (hasRoom ? -2 : 2)});
  view->SetDirections(false, true);
  view->Show(original, static_cast<int>(options.size()), [this](DropdownOption& option, int index) {
    if (const auto label = LabelOf(option.GetObject())) label->SetText(options[static_cast<size_t>(index)]);
    // A row that is filled again would otherwise still choose its earlier index too.
    option.onClick.Clear();
    option.onClick.Add(Guarded(this, [this, index] { Choose(index); }));
  });
}

void Dropdown::Choose(int index) {
  Close();
  SetValue(index);
}

void Dropdown::Close() {
  // The reference is emptied before Destroy, so a second Close finds nothing to do.
  if (list) std::exchange(list, {})->Destroy();
}

void Dropdown::OnEnable() {
  Selectable::OnEnable();
  ShowValue();
}
void Dropdown::OnDisable() {
  Selectable::OnDisable();
  Close();
}

void Dropdown::OnCopied(const Component& original) {
  Selectable::OnCopied(original);
  const auto& other = static_cast<const Dropdown&>(original);
  options = other.options;
  value = other.value;
}

}  // namespace Engine
