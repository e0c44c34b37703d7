/*
 * Turns JSON looks into settings of scene objects and of their components. Both forms of
 * Looks::Apply start a Dressing, which merges in the styles, places the object, sets the style of
 * its text, gives each key the chance to be a field or a child and so descends through the tree,
 * and at last runs the readers from the table in Words. A reader throws when a value makes no
 * sense, and Dressing logs that with the origin and goes on with the next word. The table is
 * shared by all looks, and its order decides which of two related words has the last say.
 */
#include "engine/ui/looks/Looks.h"

#include <algorithm>
#include <stdexcept>

#include "engine/core/Log.h"
#include "engine/core/scene/Wired.h"
#include "engine/data/Text.h"
#include "engine/motion/Animator.h"
#include "engine/motion/AnimatorReader.h"
#include "engine/motion/CurveReader.h"
#include "engine/motion/Particles.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Mask.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/Deciding.h"
#include "engine/ui/control/InputField.h"
#include "engine/ui/control/ScrollView.h"
#include "engine/ui/control/Slider.h"
#include "engine/ui/layout/LayoutElements.h"
#include "engine/ui/layout/LayoutGroup.h"
#include "engine/ui/layout/PlainColumn.h"
#include "engine/ui/looks/Backdrop.h"
#include "engine/ui/looks/SceneFiles.h"
#include "engine/ui/looks/SpriteSource.h"

namespace Engine {

namespace {

// Ends the reader that calls it. Dressing::Try turns the reason into a line of the log, so the
// text is meant for whoever writes the scene data.
[[noreturn]] void Refuse(const std::string& reason) { throw std::runtime_error(reason); }

// One of the words, as its index.
template <class E, size_t N>
E Choose(const Json& value, const char* const (&words)[N]) {
  // The index is cast to E, so the words must stand in the order of the enum's values. With the
  // modes of SetScaler, "physical" is found at 2 and becomes the enum's value 2. A new enum value
  // in the middle needs its word at the same place.
  for (size_t i = 0; i < N; i++)
    if (value.Text() == words[i]) return static_cast<E>(i);
  Refuse("\"" + value.Text() + "\" is not one of " + Join({words, words + N}, ", "));
}

// An object that is no text itself passes such words on to its own: "font" of a button means its label.
Text& TextOf(SceneObject& object) {
  // The object's own text goes first, then that of a child "label", then that of a child "text".
  // Only when none of them has one does the object itself get asked for a Text.
  if (auto text = object.GetComponent<Text>()) return *text;
  for (const char* name : {"label", "text"})
    if (const auto child = object.Child(name))
      if (auto text = child->GetComponent<Text>()) return *text;
  return *object.NeedComponent<Text>();
}

void SetSprite(SceneObject& object, const Json& value) {
  auto& image = *object.NeedComponent<Image>();
  // A sprite with a border is set to nine parts unasked. As "kind" comes after "sprite" in the
  // table, a look that names a kind still gets its way.
  image.SetSprite(SpriteSource::Find(value.Text()));
  if (image.Sprite() && image.Sprite()->HasBorder()) image.SetKind(Image::Kind::NinePart);
}

void SetFill(SceneObject& object, const Json& value) {
  static constexpr const char* words[] = {"right", "left", "up", "down", "clockwise", "counterclockwise"};
  // Runs parallel to the words above: "left" is word 1 and takes fills[1]. Both lists must grow
  // together. The whole fill is replaced here, which is why "amount" stands after "fill" in the
  // table.
  static constexpr Fill fills[] = {{Fill::Method::Horizontal, 0}, {Fill::Method::Horizontal, 1},
                                   {Fill::Method::Vertical, 0},   {Fill::Method::Vertical, 1},
                                   {Fill::Method::Radial360, 2},  {Fill::Method::Radial360, 2, 1, false}};
  object.NeedComponent<Image>()->SetFill(fills[Choose<int>(value, words)]);
}

void SetColor(SceneObject& object, const Json& value) {
  // Takes the graphic that is there, be it a text or an image, and needs an Image only where there
  // is none. The cast gives both branches the same type, without which the choice would not
  // compile.
  const auto graphic = object.GetComponent<Graphic>();
  (graphic ? *graphic : static_cast<Graphic&>(*object.NeedComponent<Image>())).SetColor(Looks::ReadColor(value));
}

void SetBackdrop(SceneObject& object, const Json& value) {
  std::vector<Backdrop::Piece> pieces;
  bool takesTouches = false;
  // Makes one piece from one item. A plain text is short for a look with that sprite alone, while
  // an object may name styles, which must be merged here because Dressing merges only those at the
  // top of a look.
  const auto add = [&](const Json& item) {
    const Json look = item.IsText() ? Json::Object({{"sprite", item}}) : SceneFiles::WithStyles(item);
    Backdrop::Piece piece;
    // Set before the placement is read, so that a piece hangs on both sides of each axis unless
    // its look says otherwise.
    piece.place.x.hang = piece.place.y.hang = Placement::Axis::Hang::Both;
    piece.place.Read(look);
    piece.sprite = SpriteSource::Find(look["sprite"].Text());
    if (look.Has("colour")) piece.color = Looks::ReadColor(look["colour"]);
    piece.text = look["text"].Text();
    if (look.Has("textKey")) piece.textKey = static_cast<int>(look["textKey"].Int());
    piece.isTiled = look["kind"].Text() == "tiled";
    piece.keepsAspect = look["aspect"].Bool();
    Looks::ReadStyle(look, piece.style);
    pieces.push_back(std::move(piece));
    // One piece with "touch" is enough to make the whole backdrop touchable. Without such a piece
    // the setting is left as it was.
    takesTouches = takesTouches || look["touch"].Bool();
  };
  // A single look needs no brackets: it is added directly, and a list is added item by item in the
  // order of the file.
  if (!value.IsArray()) add(value);
  for (const Json& item : value.Items()) add(item);
  auto& backdrop = *object.NeedComponent<Backdrop>();
  backdrop.SetPieces(std::move(pieces));
  if (takesTouches) backdrop.SetTouchable(true);
  backdrop.SetEnabled(true);
  // It is the column's panel no more, which would go when a later file places the last part.
  if (const auto column = object.GetComponent<PlainColumn>()) column->SetPanel({});
}

// One number counts for all four sides, two are for the horizontal and the vertical sides, and
// four are taken in the order of Padding's members. So 6 gives 6, 6, 6, 6 and [10, 4] gives 10,
// 10, 4, 4.
Padding ReadPadding(const Json& value) {
  if (!value.IsArray()) return {value.Float(), value.Float(), value.Float(), value.Float()};
  if (value.Size() == 2) {
    const float x = value[size_t{0}].Float(), y = value[size_t{1}].Float();
    return {x, x, y, y};
  }
  return {value[size_t{0}].Float(), value[size_t{1}].Float(), value[size_t{2}].Float(), value[size_t{3}].Float()};
}

// Changes just the axis that a word belongs to, so the caller's values are the defaults: "right"
// sets x and leaves y alone. "centre" is for x and "middle" for y. Of two words for the same axis
// the later one wins, and an empty text changes nothing.
void ReadAlign(const Json& value, AlignX& x, AlignY& y) {
  for (const std::string& word : Split(value.Text(), " ", Pieces::NotEmpty)) {
    if (word == "left")
      x = AlignX::Left;
    else if (word == "centre")
      x = AlignX::Center;
    else if (word == "right")
      x = AlignX::Right;
    else if (word == "top")
      y = AlignY::Top;
    else if (word == "middle")
      y = AlignY::Middle;
    else if (word == "bottom")
      y = AlignY::Bottom;
    else
      Refuse("\"align\" doesn't know the word \"" + word + "\"");
  }
}

// "layout": {"column": 12} or {"row": 8, "padding": 10, "align": "centre"} or {"grid": [100, 100], "gap": 8}.
void SetLayout(SceneObject& object, const Json& value) {
  // The plain column would go on arranging the same children, so it has to stop before another
  // layout takes them.
  if (const auto column = object.GetComponent<PlainColumn>()) column->SetEnabled(false);
  LayoutGroup* group = nullptr;
  // One layout is chosen even if the look names several: a grid goes before a row, and a row
  // before a column.
  if (value.Has("grid")) {
    auto& grid = *object.NeedComponent<GridLayout>();
    grid.SetCellSize({value["grid"][size_t{0}].Float(), value["grid"][size_t{1}].Float()});
    // A list gives the gaps for x and y apart, while a number counts for both: 8 becomes 8, 8.
    grid.SetSpacing(value["gap"].IsArray() ? Vector2{value["gap"][size_t{0}].Float(), value["gap"][size_t{1}].Float()}
                                           : Vector2{1, 1} * value["gap"].Float());
    grid.SetColumns(value["columns"].Int());
    group = &grid;
  } else if (value.Has("row") || value.Has("column")) {
    // The cast brings both layouts to their common base, so that the settings below are written
    // once.
    LinearLayout& line = value.Has("row") ? static_cast<LinearLayout&>(*object.NeedComponent<HorizontalLayout>())
                                          : *object.NeedComponent<VerticalLayout>();
    line.SetSpacing(value.Has("row") ? value["row"].Float() : value["column"].Float());
    // "width", "height" or "both" switch the axes on. Without the word the text matches none of
    // them and both axes are off. "spread" below works alike.
    const std::string& sized = value["sizes"].Text();  // by what the members want
    line.SetControls(sized == "width" || sized == "both", sized == "height" || sized == "both");
    const std::string& spread = value["spread"].Text();
    line.SetExpands(spread == "width" || spread == "both", spread == "height" || spread == "both");
    group = &line;
  } else {
    Refuse("\"layout\" needs a row, a column or a grid");
  }
  group->SetPadding(ReadPadding(value["padding"]));
  // The alignment starts at the top left each time, not at what the group had. A later look with a
  // "layout" but no "align" therefore sets it back.
  AlignX x = AlignX::Left;
  AlignY y = AlignY::Top;
  ReadAlign(value["align"], x, y);
  group->SetAlign(x, y);
}

void SetHug(SceneObject& object, const Json& value) {
  using Fit = ContentSizeFitter::Fit;
  // Sets both axes each time. Any word but "width", "height" and "both" switches the fitting off,
  // which lets a later look undo an earlier one.
  const std::string& axis = value.Text();
  object.NeedComponent<ContentSizeFitter>()->SetFit(axis == "width" || axis == "both" ? Fit::Preferred : Fit::None,
                                                    axis == "height" || axis == "both" ? Fit::Preferred : Fit::None);
}

void SetGrow(SceneObject& object, const Json& value) {
  const auto element = object.NeedComponent<LayoutElement>();
  // The sizes are read, changed and written back as a whole, so the element's other sizes survive.
  // The one number goes to both axes.
  auto sizes = element->GetSizes();
  sizes.flexibleWidth = sizes.flexibleHeight = value.Float();
  element->SetSizes(sizes);
}

void SetScaler(SceneObject& object, const Json& value) {
  static constexpr const char* modes[] = {"pixels", "screen", "physical"};
  auto& scaler = *object.NeedComponent<CanvasScaler>();
  // Each setting is touched only if the look has it, so a look may change the match and leave the
  // mode as it was. The modes above must keep the order of CanvasScaler::Mode.
  if (value.Has("mode")) scaler.SetMode(Choose<CanvasScaler::Mode>(value["mode"], modes));
  if (value.Has("match")) scaler.SetMatch(value["match"].Float());
  if (value.Has("scale")) scaler.SetScale(value["scale"].Float());
  const Json& reference = value["reference"];
  if (reference.IsArray()) scaler.SetReference({reference[size_t{0}].Float(), reference[size_t{1}].Float()});
}

void SetScroll(SceneObject& object, const Json& value) {
  const std::string& way = value.Text();
  const auto view = object.GetComponent<ScrollView>();
  if (!view) Refuse("only a scroll view scrolls");
  // Each word switches off the other direction: "vertical" gives false, true and "horizontal"
  // gives true, false. Any other word leaves both on.
  view->SetDirections(way != "vertical", way != "horizontal");
}

void SetStates(SceneObject& object, const Json& value) {
  const auto control = object.GetComponent<Selectable>();
  if (!control) Refuse("only a button or the like has states");
  // Works on a copy that is set only at the end. If a state is unknown or a colour can't be read,
  // the throw comes before that and the control keeps all its colours. States that the look
  // doesn't name keep theirs too.
  auto colors = control->GetColors();
  for (const auto& [key, color] : value.Members()) {
    Color* state = key == "normal"     ? &colors.normal
                   : key == "pressed"  ? &colors.pressed
                   : key == "disabled" ? &colors.disabled
                                       : nullptr;
    if (!state) Refuse("there is no state \"" + key + "\"");
    *state = Looks::ReadColor(color);
  }
  control->SetColors(colors);
}

void SetAccepts(SceneObject& object, const Json& value) {
  // In the order of InputField::Content, as Choose casts the index. On an object without an input
  // field the word does nothing.
  static constexpr const char* contents[] = {"anything", "integer",  "decimal", "alphanumeric",
                                             "email",    "password", "pin"};
  if (const auto field = object.GetComponent<InputField>())
    field->SetContent(Choose<InputField::Content>(value, contents));
}

// A number is the distance between the lines of a text.
void SetLines(SceneObject& object, const Json& value) {
  static constexpr const char* kinds[] = {"single", "several"};
  // "lines" is also a word of text styles, where it is a number. Just a text such as "several" is
  // meant for the field here, and the number has been read by Style before.
  if (const auto field = object.GetComponent<InputField>(); field && value.IsText())
    field->SetLines(Choose<InputField::Lines>(value, kinds));
}

void SetAnimator(SceneObject& object, const Json& value) {
  object.NeedComponent<Animator>()->SetData(ReadAnimator(value, object.Name()));
}

void SetParticles(SceneObject& object, const Json& value) {
  object.NeedComponent<Particles>()->SetData(ReadParticles(value, object.Name()));
}

using Word = std::pair<std::string, Looks::Reader>;

// In the order in which they take effect, whatever the order in the file.
std::vector<Word>& Words() {
  // In the order of Image::Kind. It is static so that the lambda below can use it without a
  // capture.
  static constexpr const char* kinds[] = {"simple", "nine", "tiled", "filled"};
  // Made at the first call and never destroyed, so other source files can add words while their
  // own statics are being set up, and looks can still be applied while the program ends. Dressing
  // walks this vector while readers run, so a reader must not add words: growth could move the
  // entries under the loop.
  static auto& words = *new std::vector<Word>{
      {"turn", [](SceneObject& o, const Json& v) { o.GetTransform().SetRotation(v.Float()); }},
      {"scale",
       [](SceneObject& o, const Json& v) {
         // A list gives x and y apart. A number scales both alike, and 1 stands in for a value
         // that is no number.
         o.GetTransform().SetScale(v.IsArray() ? ReadVector(v) : Vector2{1, 1} * v.Float(1));
       }},
      {"hidden", [](SceneObject& o, const Json& v) { o.SetActive(!v.Bool()); }},
      {"sprite", SetSprite},
      {"kind", [](SceneObject& o, const Json& v) { o.NeedComponent<Image>()->SetKind(Choose<Image::Kind>(v, kinds)); }},
      {"fill", SetFill},
      {"amount", [](SceneObject& o, const Json& v) { o.NeedComponent<Image>()->SetFillAmount(v.Float()); }},
      {"aspect", [](SceneObject& o, const Json& v) { o.NeedComponent<Image>()->SetKeepsAspect(v.Bool()); }},
      {"colour", SetColor},
      {"text", [](SceneObject& o, const Json& v) { TextOf(o).SetText(v.Text()); }},
      {"back", SetBackdrop},
      {"touch",
       [](SceneObject& o, const Json& v) {
         // Goes to all graphics of this object, but not to those of its children. An object
         // without a graphic is left as it is.
         for (const auto& component : o.Components())
           if (auto* graphic = dynamic_cast<Graphic*>(component.get())) graphic->SetTouchable(v.Bool());
       }},
      {"alpha", [](SceneObject& o, const Json& v) { o.NeedComponent<CanvasGroup>()->SetAlpha(v.Float(1)); }},
      {"mask", [](SceneObject& o, const Json& v) { o.NeedComponent<RectMask>()->SetEnabled(v.Bool()); }},
      {"states", SetStates},
      {"decides", [](SceneObject& o, const Json& v) { o.NeedComponent<Deciding>()->SetEnabled(v.Bool()); }},
      {"layout", SetLayout},
      {"hug", SetHug},
      {"grow", SetGrow},
      {"apart", [](SceneObject& o, const Json& v) { o.NeedComponent<LayoutElement>()->SetIgnoresLayout(v.Bool()); }},
      {"layer", [](SceneObject& o, const Json& v) { o.NeedComponent<Canvas>()->SetLayer(Looks::ReadLayer(v)); }},
      {"scaler", SetScaler},
      {"scroll", SetScroll},
      {"accepts", SetAccepts},
      {"lines", SetLines},
      {"animator", SetAnimator},
      {"particles", SetParticles},
      {"sound", [](SceneObject&, const Json&) {}},  // the layer that knows the sounds reads it
      {"limit",
       [](SceneObject& o, const Json& v) {
         // Looked up rather than needed: the word has no effect on an object that isn't an input
         // field.
         if (const auto field = o.GetComponent<InputField>()) field->SetCharacterLimit(v.Int());
       }},
  };
  return words;
}

// These words are handled by Place and, in the list below, by Style, so they have no reader in the
// table. IsKnown looks here to keep them out of the log. A new word in ReadStyle must be added to
// the style list too, or Style would return early when a look has no other style word.
constexpr const char* placeWords[] = {"at", "x", "y", "size", "width", "height", "pivot"};
constexpr const char* styleWords[] = {"font", "face",  "bold",    "italic", "rich",    "align", "wrap",
                                      "cut",  "lines", "letters", "fit",    "outline", "shadow"};
// Takes an array of plain C strings as well as a vector of strings. The comparison is by content,
// as one side is a std::string.
bool IsAmong(const auto& words, const std::string& word) {
  return std::find(std::begin(words), std::end(words), word) != std::end(words);
}

// Tells whether the look said anything about the placement, which Dress uses to decide on
// AwaitContent.
bool Place(SceneObject& object, const Json& look) {
  auto& transform = object.GetTransform();
  const Json& pivot = look["pivot"];
  // The pivot goes first, because the placement is then taken from the transform as it stands with
  // the new pivot. It is set even if the look turns out to have no placement.
  if (pivot.IsArray()) transform.SetPivot({pivot[size_t{0}].Float(), pivot[size_t{1}].Float()});
  // Starts from the present placement, reads the look over it and puts the result back.
  Placement placement = Placement::Of(transform);
  if (!placement.Read(look)) return false;
  placement.Apply(transform);
  // The flag tells a look that gives a position from one that gives just a size.
  PlainColumn::TakeOver(object, look.Has("at") || look.Has("x") || look.Has("y"));
  return true;
}

// The program gives an image its picture and a text its words when the data has none, and that may come late or never.
void AwaitContent(const SceneObject& object) {
  // A sprite without a texture is swapped for the one that Sprite::Missing gives for an empty
  // name. A text is emptied only while it still holds the words made from the object's name: the
  // label of "questListButton" is cleared if it reads "Quest list" and stays if it reads anything
  // else. Place comes before the readers in Dress, so "text" and "sprite" of the same look still
  // take effect afterwards.
  const auto image = object.GetComponent<Image>();
  if (image && image->Sprite() && !image->Sprite()->texture) image->SetSprite(Sprite::Missing(""));
  const auto label = object.Child("label");
  const auto text = label ? label->GetComponent<Text>() : object.GetComponent<Text>();
  if (text && text->GetText() == Looks::NameInWords(object.Name())) text->SetText("");
}

void Style(SceneObject& object, const Json& look) {
  // Without this check TextOf would give a Text to objects whose look doesn't speak of text at
  // all.
  if (std::none_of(std::begin(styleWords), std::end(styleWords), [&](auto* word) { return look.Has(word); })) return;
  Text& text = TextOf(object);
  // A copy is changed and set at the end. If a colour or an alignment can't be read, ReadStyle
  // throws and the text keeps its former style entirely.
  TextStyle style = text.Style();
  Looks::ReadStyle(look, style);
  text.SetStyle(style);
}

// Applies looks and says where in the file something is wrong.
class Dressing {
 public:
  // The origin is kept as a reference, so a Dressing must not outlive the string it was given. The
  // owner is the component whose class look is applied, and null for the look of a plain object;
  // with one, its fields can be named and AwaitContent is used.
  explicit Dressing(const std::string& origin, Component* owner = nullptr) : origin(origin), owner(owner) {}

  // Dresses one object and, through Refine, what lies below it. The steps build on each other:
  // placement and text style, then fields and children, then the words of the table.
  void Dress(SceneObject& object, const Json& raw) const {
    const bool hasStyle = raw.Has("style");  // without one there is nothing to copy
    const Json merged = hasStyle ? SceneFiles::WithStyles(raw) : Json();
    const Json& look = hasStyle ? merged : raw;
    if (look.Has("sprite")) object.NeedComponent<Image>();  // first, as a new image brings its own size
    // Placement and style are tried apart, so an error in one doesn't cost the other.
    Try([&] {
      if (Place(object, look) && owner) AwaitContent(object);
    });
    Try([&] { Style(object, look); });
    // Keys that turned out to be a field or a child. They must not be read a second time as a
    // word, nor be reported as unknown.
    std::vector<std::string> refined;
    for (const auto& [key, value] : look.Members())
      if (Refine(object, key, value)) refined.push_back(key);
    // Walks the table and not the look, which is what makes the table's order count. Each reader
    // has its own Try, so one bad value leaves the words after it in force.
    for (const auto& [word, reader] : Words())
      if (look.Has(word) && !IsAmong(refined, word)) Try([&] { reader(object, look[word]); });
    // A style may also say how parts look that only some have.
    for (const auto& [key, value] : raw.Members())
      if (key != "style" && !IsAmong(refined, key) && !IsKnown(key))
        Log::Error("{}: there is no \"{}\" in {}", origin, key, object.Name());
  }

 private:
  // Knows the word by its name alone, whether or not it had an effect on the object. Words from
  // AddWord count once they are added, so they must be there before the first look that uses them.
  static bool IsKnown(const std::string& key) {
    return IsAmong(placeWords, key) || IsAmong(styleWords, key) ||
           std::any_of(Words().begin(), Words().end(), [&](const Word& word) { return word.first == key; });
  }

  // What the action had done before it threw stays done. Readers that must change all or nothing
  // therefore work on a copy.
  void Try(const std::function<void()>& action) const {
    try {
      action();
    } catch (const std::exception& e) {
      Log::Error("{}: {}", origin, e.what());
    }
  }

  // A field of the object's components, or a child of that name when the value is a look.
  bool Refine(SceneObject& object, const std::string& key, const Json& value) const {
    // The size and the component are looked up anew in each round, so a component that is added on
    // the way doesn't upset the loop.
    for (size_t i = 0; i < object.Components().size(); i++)
      if (RefineFieldOf(*object.Components()[i], key, value)) return true;
    // The owner may sit on another object than the one that holds its parts, and then the loop
    // above has not met it.
    if (owner && &owner->PartsObject() == &object && RefineFieldOf(*owner, key, value)) return true;
    // A plain value is never taken for a child. So "text": "Go" remains the word even if a child
    // is called "text", while "text": {"font": 20} dresses that child.
    const auto child = value.IsObject() ? object.Child(key) : Ref<SceneObject>();
    if (child) Dress(*child, value);
    return static_cast<bool>(child);
  }

  // The fields form a linked list. A field of the right name that can't use the value doesn't end
  // the search.
  bool RefineFieldOf(Component& component, const std::string& key, const Json& value) const {
    for (auto* field = component.Fields(); field; field = field->Next())
      if (key == field->Name() && RefineField(component, *field, value)) return true;
    return false;
  }

  // Tries the meanings of a value from the plainest on, and returns false if none fits, so that
  // Refine can look further. A plain value that the field can't read itself may still go to the
  // field's object, as words for a label do.
  bool RefineField(Component& component, SceneField& field, const Json& value) const {
    if (!value.IsObject() && !value.IsArray() && field.Read(component, value)) return true;
    // Before Collect, so that the members are there when they are gathered. With {"count": 3,
    // "step": [0, 40]} the field first reads 3, and then what it holds is dressed one by one.
    if (value.Has("count")) field.Read(component, value["count"]);
    std::vector<SceneObject*> objects;
    field.Collect(objects);
    if (objects.empty()) {
      // A field without objects holds data, and an object or a list may be just what it reads.
      if (field.Read(component, value)) return true;
      // A part that other scene data has left out comes back with its looks.
      if (value.IsObject() && field.Read(component, Json(true))) field.Collect(objects);
      if (objects.empty()) return false;
    }
    for (size_t i = 0; i < objects.size(); i++) DressMember(*objects[i], i, value);
    return true;
  }

  // A text alone stands for the words. In a list "step" moves each further than the last, and "each" has what only one
  // of them gets.
  void DressMember(SceneObject& object, size_t index, const Json& value) const {
    // The text is wrapped into a look, so it takes the same way through TextOf as "text" does.
    if (value.IsText()) return Dress(object, Json::Object({{"text", value}}));
    if (value.IsArray()) return Dress(object, value[index]);
    // Without any of these the value is one look that each member gets unchanged.
    static constexpr const char* ofList[] = {"count", "step", "each"};
    if (std::ranges::none_of(ofList, [&](const char* word) { return value.Has(word); })) return Dress(object, value);
    // A copy, as each member gets its own position. The words for lists are taken out because
    // Dress would report them as unknown.
    Json look = value;
    for (const char* word : ofList) look.Remove(word);
    const Json& step = value["step"];
    // Counts from the value in the file, not from the member before. With "y": 5 and "step": [0,
    // 40] the members 0, 1 and 2 get 5, 45 and 85. Without a step x and y stay as the look has
    // them.
    const auto shift = [&](const char* key, size_t axis) {
      if (step.IsArray()) look.Set(key, value[key].Float() + step[axis].Float() * static_cast<float>(index));
    };
    shift("x", 0);
    shift("y", 1);
    Dress(object, look);
    // Comes after the common look, so what is said for one member overrules what is said for all.
    // Members without an object in "each" are done by now.
    if (const Json& own = value["each"][index]; own.IsObject()) Dress(object, own);
  }

  const std::string& origin;
  Component* owner;
};

}  // namespace

// A look that is no object is passed over without a line in the log.
void Looks::Apply(SceneObject& object, const Json& look, const std::string& origin) {
  if (look.IsObject()) Dressing(origin).Dress(object, look);
}

// Begins at the object that holds the component's parts, and hands the component on as owner so
// that keys can name its fields.
void Looks::Apply(Component& component, const Json& look, const std::string& origin) {
  if (look.IsObject()) Dressing(origin, &component).Dress(component.PartsObject(), look);
}

// Each ending is tried once, in this order. "(Clone)" must be first, as it would hide the others:
// "questListButton(Clone)" loses it and then "Button". "RowTextButton" becomes "Row", but
// "RowButtonText" becomes "Row button", since "Button" has had its turn when "Text" goes. A name
// that is nothing but an ending is kept.
std::string Looks::NameInWords(std::string_view name) {
  for (const char* ending : {"(Clone)", "Button", "Btn", "Text", "Image", "Icon", "Object", "Obj", "Parts", "View"})
    if (name.ends_with(ending) && name.size() > std::string_view(ending).size())
      name.remove_suffix(std::string_view(ending).size());
  std::string words;
  for (size_t i = 0; i < name.size(); i++) {
    const char c = name[i];
    const bool isUpper = c >= 'A' && c <= 'Z', isDigit = c >= '0' && c <= '9';
    // A space goes in only after a small letter, so digits and capitals in a row stay together:
    // "level10" gives "Level 10" and "HPBar" gives "Hpbar".
    if ((isUpper || isDigit) && i > 0 && name[i - 1] >= 'a') words += ' ';
    words += i == 0 ? static_cast<char>(toupper(c)) : isUpper ? static_cast<char>(tolower(c)) : c;
  }
  return words;
}

// The word goes to the end, after those of the table. If it is there already, both entries stay
// and both readers run.
void Looks::AddWord(const std::string& word, Reader reader) { Words().emplace_back(word, std::move(reader)); }

// Takes what SceneFiles::FindColor understands: a name from the theme or an HTML colour, with a
// factor for the alpha after it if wanted.
Color Looks::ReadColor(const Json& value) {
  const auto color = SceneFiles::FindColor(value.Text());
  if (!color) Refuse("\"" + value.Text() + "\" is no colour");
  return *color;
}

Layer Looks::ReadLayer(const Json& value) {
  const auto layer = LayerNamed(value.Text());
  if (!layer) Refuse("\"" + value.Text() + "\" is no layer");
  return *layer;
}

// Changes only what the look names, as each present value serves as its own fallback. That lets
// Style refine the text's style and SetBackdrop start from a plain one. It may throw halfway, so
// callers pass a copy.
void Looks::ReadStyle(const Json& look, TextStyle& style) {
  const auto number = [&](const char* key, float& value) { value = look[key].Float(value); };
  const auto flag = [&](const char* key, bool& value) { value = look[key].Bool(value); };
  number("font", style.size);
  number("lines", style.lineSpacing);
  number("letters", style.letterSpacing);
  style.font = look["face"].Text(style.font);
  flag("bold", style.isBold);
  flag("italic", style.isItalic);
  flag("rich", style.isRich);
  flag("wrap", style.wraps);
  flag("cut", style.isTruncated);
  ReadAlign(look["align"], style.alignX, style.alignY);
  // [12, 20] turns the fitting on, with sizes from 12 to 20. Anything but a list leaves the
  // fitting as it was.
  if (const Json& fit = look["fit"]; fit.IsArray()) {
    style.fitsBox = true;
    style.minSize = fit[size_t{0}].Float();
    style.maxSize = fit[size_t{1}].Float();
  }
  if (const Json& outline = look["outline"]; outline.IsArray()) {
    // The colour comes first, then the width, which is 1 if the list ends after the colour.
    style.outline = {ReadColor(outline[size_t{0}]), outline[size_t{1}].Float(1)};
  }
  if (const Json& shadow = look["shadow"]; shadow.IsArray()) {
    style.shadow = {ReadColor(shadow[size_t{0}]), {shadow[size_t{1}].Float(), shadow[size_t{2}].Float()}};
  }
}

}  // namespace Engine
