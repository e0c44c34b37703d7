#pragma once
#include <variant>

#include "engine/core/Ptr.h"
#include "engine/core/scene/SceneObject.h"
#include "engine/data/Json.h"
#include "engine/render/Sprite.h"

namespace Engine {

class AssetBundle;
class Prefab;
struct DataAsset;
enum class Layer;

struct TextAsset {
  std::string name, text;
};

enum class AssetKind { Texture, Text, Data, Prefab };
using Asset = std::variant<Ptr<Texture>, Ptr<TextAsset>, Ptr<DataAsset>, Ptr<Prefab>>;  // in the order of the kinds
template <class T>
AssetKind AssetKindOf() {
  return static_cast<AssetKind>(Asset(Ptr<T>()).index());
}

// A bundle and, behind it, those that it depends on. Whoever holds it can read them, also after they were unloaded.
class AssetSource {
 public:
  AssetSource() = default;
  explicit AssetSource(std::vector<Ptr<AssetBundle>> bundles) : bundles(std::move(bundles)) {}

  // Out of the first bundle; holds none of that kind when the asset is missing or of another.
  Asset Load(const std::string& name, AssetKind kind) const;
  // What data refers to by name: out of any of the bundles, or none.
  SpritePtr FindSprite(const std::string& name) const;
  Ptr<DataAsset> FindData(const std::string& name) const;

  // While a scope lasts, the names in scene data and other data mean the assets of its source first:
  //   const AssetSource::Scope scope(rig->source);
  //   SpriteSource::Find(rig->json["sheet"].Text());
  // It must not last over a co_await.
  class Scope {
   public:
    explicit Scope(const AssetSource& source) : outer(std::exchange(current, &source)) {}
    Scope(const Scope&) = delete;
    ~Scope() { current = outer; }

   private:
    const AssetSource* outer;
  };
  static const AssetSource& Current();  // an empty one outside all scopes

 private:
  Ptr<DataAsset> LoadData(const AssetBundle& bundle, const std::string& name) const;
  Ptr<Prefab> LoadPrefab(const AssetBundle& bundle, const std::string& name) const;

  std::vector<Ptr<AssetBundle>> bundles;
  static inline thread_local const AssetSource* current = nullptr;
};

// A text asset that is JSON, such as a rig or an effect, with the place where its pictures are found.
struct DataAsset {
  std::string name;
  Json json;
  AssetSource source;
};

// An object template: what is registered with PREFAB, under the scene data and with the pictures that its bundle adds.
//
//   const auto prefab = co_await VarekAssetLoader::LoadPrefabFromAssetBundle("background/home", "Home");
//   if (prefab) prefab->Instantiate(&GetObject());
class Prefab {
 public:
  Prefab(std::string path, DataAsset looks) : path(std::move(path)), looks(std::move(looks)) {}
  // One that comes with the program; none when nothing is registered under the path.
  static Ptr<Prefab> BuiltIn(const std::string& path);

  const std::string& Name() const { return looks.name; }
  // Where its copies are drawn.
  void SetLayer(Layer value) { layer = value; }

  // The copy is named "<name>(Clone)". A bundle's scene data is laid over it after its creation hooks, before its
  // start.
  Ref<SceneObject> Instantiate(SceneObject* parent = nullptr) const;
  template <class T>
  Ref<T> Instantiate(SceneObject* parent = nullptr) const {
    return Instantiate(parent)->template GetComponent<T>();
  }

 private:
  std::string path;  // empty: a bare object, which is all scene data
  DataAsset looks;
  std::optional<Layer> layer;
};

}  // namespace Engine
