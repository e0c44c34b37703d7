#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Canvas.h"
#include "game/Varek.h"

// What a downloaded template can't carry is bound to the program's own when its object is created.
namespace Varek::View::Common {

// Sorts objects into a layer: those at these paths below its own, or without any, that one.
class AssetBundlePrefabLayerCommon : public Component {
 public:
  AUTHORED(Layer, layerType, Layer::MainUI);
  AUTHORED(std::vector<std::string>, setLayerObjectList);

 protected:
  void OnCreate() override;
};
using AssetBundleParticlePrefabCommon = AssetBundlePrefabLayerCommon;
using AssetBundleSpriteRendererPrefabCommon = AssetBundlePrefabLayerCommon;

// These two give the text or the graphic beside them an entry of BuiltInAssetCatalog, and go.
class BuiltInFontAttacher : public Component {
 public:
  AUTHORED(int, id, 0);

 protected:
  void OnCreate() override;
};

class BuiltInMaterialAttacher : public Component {
 public:
  AUTHORED(int, id, 0);

 protected:
  void OnCreate() override;
};

}  // namespace Varek::View::Common
