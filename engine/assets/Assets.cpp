/*
 * Finds textures, texts, JSON data and prefabs by name in a list of bundles, and makes scene
 * objects from prefabs. Load reads the first bundle alone, while the Find methods go through the
 * list in order and take the first hit. Data and prefabs out of a bundle carry a copy of their
 * source, so that names inside them are looked up in the same bundles. Prefab::Instantiate makes
 * that source the current one of its thread while it builds an object.
 */
#include "engine/assets/Assets.h"

#include "engine/assets/AssetBundle.h"
#include "engine/core/Log.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/stage/Sorting.h"
#include "engine/ui/looks/Looks.h"

namespace Engine {

const AssetSource& AssetSource::Current() {
  static const auto& none = *new AssetSource;
  return current ? *current : none;
}

Asset AssetSource::Load(const std::string& name, AssetKind kind) const {
  // A source without bundles ends here with std::out_of_range, while the Find methods return null
  // for it.
  AssetBundle& bundle = *bundles.at(0);
  if (kind == AssetKind::Texture) return Ptr<Texture>(bundle.LoadTexture(name));
  if (kind == AssetKind::Data) return LoadData(bundle, name);
  if (kind == AssetKind::Prefab) return LoadPrefab(bundle, name);
  auto text = bundle.LoadText(name);
  return text ? MakePtr<TextAsset>(name, std::move(*text)) : nullptr;
}

SpritePtr AssetSource::FindSprite(const std::string& name) const {
  for (const auto& bundle : bundles)
    if (auto texture = bundle->LoadTexture(name)) return Sprite::Of(std::move(texture));
  return nullptr;
}

Ptr<DataAsset> AssetSource::FindData(const std::string& name) const {
  for (const auto& bundle : bundles)
    if (auto data = LoadData(*bundle, name)) return data;
  return nullptr;
}

Ptr<DataAsset> AssetSource::LoadData(const AssetBundle& bundle, const std::string& name) const {
  const auto text = bundle.LoadText(name);
  // A missing text is not logged, as FindData tries bundle after bundle; broken JSON is.
  if (!text) return nullptr;
  std::string error;
  if (auto json = Json::Parse(*text, &error)) return MakePtr<DataAsset>(name, std::move(*json), *this);
  Log::Error("{} of {} can't be read: {}", name, bundle.Name(), error);
  return nullptr;
}

Ptr<Prefab> AssetSource::LoadPrefab(const AssetBundle& bundle, const std::string& name) const {
  const auto path = bundle.PrefabPath(name);
  if (!path) return nullptr;
  if (!path->empty() && !Prefabs::IsKnown(*path)) {
    Log::Error("{} of {} is made of {}, which this program doesn't have", name, bundle.Name(), *path);
    return nullptr;
  }
  const auto looks = LoadData(bundle, name);
  // Without readable scene data the prefab is still made, with a default Json but with its source.
  return MakePtr<Prefab>(*path, looks ? std::move(*looks) : DataAsset{.name = name, .source = *this});
}

Ptr<Prefab> Prefab::BuiltIn(const std::string& path) {
  if (!Prefabs::IsKnown(path)) return nullptr;
  // "ui/Dialog" gets the name "Dialog"; without a slash, npos + 1 wraps to 0 and the whole path is
  // the name.
  return MakePtr<Prefab>(path, DataAsset{.name = path.substr(path.rfind('/') + 1)});
}

// Children without a layer of their own follow the object.
static void PutOnLayer(SceneObject& object, Layer layer) {
  Sorting::Put(object, layer);
  for (const auto* child : object.Children())
    if (const auto sorting = child->GetComponent<Sorting>()) sorting->SetLayer(layer);
}

Ref<SceneObject> Prefab::Instantiate(SceneObject* parent) const {
  const AssetSource::Scope scope(looks.source);
  const auto object = path.empty() ? SceneObject::Create(Name(), parent) : Prefabs::Instantiate(path, parent);
  object->SetName(Name() + "(Clone)");
  if (object->Components().empty()) {
    Looks::Apply(*object, looks.json, Name());
  } else {
    Looks::Apply(*object->Components().front(), looks.json, Name());
  }
  // Comes after the scene data, so that the layer from SetLayer has the last word.
  if (layer) PutOnLayer(*object, *layer);
  return object;
}

}  // namespace Engine
