// The words of scene data for what stands on the stage; docs/stage.md describes them.
#include "engine/effects/Effect.h"
#include "engine/figures/Figure.h"
#include "engine/motion/AuthoredValues.h"
#include "engine/motion/CurveReader.h"
#include "engine/stage/Camera.h"
#include "engine/stage/Contacts.h"
#include "engine/stage/Fold.h"
#include "engine/stage/HitBox.h"
#include "engine/stage/SpriteRenderer.h"
#include "engine/ui/layout/PlainColumn.h"
#include "engine/ui/looks/Looks.h"
#include "engine/ui/looks/SpriteSource.h"

namespace Engine {

namespace {

Vector3 ReadPoint(const Json& value) { return {ReadVector(value), value[2].Float()}; }

// The colour changes only when the data names one, so a word applied again without it keeps the
// earlier colour.
template <class T>
T& GraphicOf(SceneObject& object, const Json& value) {
  T& graphic = *object.NeedComponent<T>();
  if (value.Has("colour")) graphic.SetColor(Looks::ReadColor(value["colour"]));
  return graphic;
}

// Both anchors go to the middle of the parent, and the point is then set with its depth as the
// third number.
void SetPosition(SceneObject& object, const Json& value) {
  PlainColumn::TakeOver(object, true);
  PlainColumn::Dissolve(object);
  object.GetTransform().SetAnchors({0.5f, 0.5f}, {0.5f, 0.5f});
  object.GetTransform().SetLocalStagePosition(ReadPoint(value));
}

// Takes a layer alone, or a list of a layer and an order. An order is handed over in either case,
// so Put's way of keeping the earlier one isn't used here.
void SetSorting(SceneObject& object, const Json& value) {
  PlainColumn::Dissolve(object);
  Sorting::Put(object, Looks::ReadLayer(value.IsArray() ? value[0] : value), value[1].Int());
}

// A missing field of view keeps the one that the camera has. The orthographic size has no such
// fallback, and the list of layers is replaced as a whole rather than added to.
void SetCamera(SceneObject& object, const Json& value) {
  Camera& camera = *object.NeedComponent<Camera>();
  camera.SetFieldOfView(value["field"].Float(camera.FieldOfView()));
  camera.SetOrthographicSize(value["orthographic"].Float());
  std::vector<Layer> layers;
  for (const Json& name : value["layers"].Items()) layers.push_back(Looks::ReadLayer(name));
  camera.SetLayers(std::move(layers));
}

void SetHitBox(SceneObject& object, const Json& value) {
  HitBox& box = *object.NeedComponent<HitBox>();
  // `at` is the middle and `size` the whole extent, one unit each way if it is missing. At 1, 2
  // with a size of 2, 4 the box reaches from 0, 0 to 2, 4.
  const Vector2 middle = ReadVector(value["at"]), half = ReadVector(value["size"], {1, 1}) / 2;
  box.SetArea(Rect::FromCorners(middle - half, middle + half));
  box.SetRound(value["round"].Bool());
  box.SetGroup(value["group"].Int());
}

// Reads its area by the same rule as the hit box, from a middle and a whole size, but has neither
// a round shape nor a group.
void SetContactBox(SceneObject& object, const Json& value) {
  const Vector2 middle = ReadVector(value["at"]), half = ReadVector(value["size"], {1, 1}) / 2;
  object.NeedComponent<ContactBox>()->SetArea(Rect::FromCorners(middle - half, middle + half));
}

void SetPicture(SceneObject& object, const Json& value) {
  auto& renderer = GraphicOf<SpriteRenderer>(object, value);
  // The word may be the sprite's name itself or an object that has it under `sprite`.
  renderer.SetSprite(SpriteSource::Find(value.Text(value["sprite"].Text())));
  renderer.SetAdditive(value["additive"].Bool());
  // Size and band stay as they were when they are missing, while the sprite and the additive flag
  // are written each time.
  if (value.Has("size")) renderer.SetSize(ReadVector(value["size"]));
  if (value.Has("band")) renderer.SetBand(value["band"][0].Float(), value["band"][1].Float());
}

void SetLine(SceneObject& object, const Json& value) {
  auto& line = GraphicOf<LineRenderer>(object, value);
  // Both ends are points of the stage and don't follow the object, since the renderer takes them
  // without its transform.
  line.SetPosition(0, ReadPoint(value["from"]));
  line.SetPosition(1, ReadPoint(value["to"]));
  line.SetTexture(SpriteSource::FindTexture(value["sprite"].Text()));
  line.SetAdditive(value["additive"].Bool());
  // Otherwise the line keeps its width, which is 0.1 units at first.
  if (value.Has("width")) line.SetWidth(value["width"].Float());
}

void SetFigure(SceneObject& object, const Json& value) {
  auto& figure = GraphicOf<Figure>(object, value);
  // The rig is touched only when it is named, so the word can be used again just to change the
  // skin or the motion.
  if (value.IsText() || value.Has("rig")) figure.SetRig(Rig::Named(value.Text(value["rig"].Text())));
  // A page's place in the list is its number in the figure. Pages beyond the end of the list are
  // left alone.
  for (size_t i = 0; i < value["pages"].Size(); i++)
    figure.SetPage(i, SpriteSource::FindTexture(value["pages"][i].Text()));
  if (value.Has("skin")) figure.SetSkin(value["skin"].Text());
  if (value.Has("set")) figure.UseSet(value["set"].Text());
  // It comes last, once rig, pages, skin and set are in place. A motion loops unless the data says
  // otherwise.
  if (value.Has("motion")) figure.Play(value["motion"].Text(), value["loops"].Bool(true));
}

void SetEffect(SceneObject& object, const Json& value) {
  // A text names effect data; anything else is the data itself, written in place and given the
  // object's name.
  object.NeedComponent<Effect>()->SetData(value.IsText() ? EffectData::Named(value.Text())
                                                         : EffectData::From(value, object.Name()));
}

void SetMaterial(SceneObject& object, const Json& value) {
  // This looks for a graphic and doesn't make one, so a material on an object without any is an
  // error in the data.
  const auto graphic = object.GetComponent<Graphic>();
  if (!graphic) throw std::runtime_error("only what can be seen has a material");
  graphic->SetMaterial(ReadMaterial(value));
}

// The lambda is called on the spot, so the words are added during static initialisation. The
// variable exists only to have something to initialise.
[[maybe_unused]] const bool areAdded = [] {
  Looks::AddWord("position", SetPosition);
  Looks::AddWord("mirrored", [](SceneObject& o, const Json& v) { o.GetTransform().SetMirrored(v.Bool()); });
  Looks::AddWord("fold", [](SceneObject& o, const Json& v) { o.NeedComponent<Fold>()->SetAngles(ReadVector(v)); });
  Looks::AddWord("tag", [](SceneObject& o, const Json& v) { o.SetTag(v.Text()); });
  Looks::AddWord("sorting", SetSorting);
  Looks::AddWord("camera", SetCamera);
  Looks::AddWord("hitBox", SetHitBox);
  Looks::AddWord("contactBox", SetContactBox);
  Looks::AddWord("picture", SetPicture);
  Looks::AddWord("line", SetLine);
  Looks::AddWord("figure", SetFigure);
  Looks::AddWord("effect", SetEffect);
  Looks::AddWord("material", SetMaterial);  // of what the words before have made
  return true;
}();

}  // namespace

}  // namespace Engine
