/*
 * Sets a sorting layer, a font or a material once, while the object is being created. The font and
 * material attachers then destroy themselves; the layer component stays.
 */
#include "game/view/common/AssetBundleFixers.h"

#include "engine/stage/Sorting.h"
#include "engine/ui/Text.h"
#include "game/data_asset/BuiltInAssetCatalog.h"

namespace Varek::View::Common {

using Varek::DataAsset::BuiltInAssetCatalog;

void AssetBundlePrefabLayerCommon::OnCreate() {
  if (setLayerObjectList->empty()) Sorting::Put(GetObject(), layerType);
  // A path without a child is passed over silently.
  for (const auto& path : setLayerObjectList.Get())
    if (const auto object = GetObject().Child(path)) Sorting::Put(*object, layerType);
}

void BuiltInFontAttacher::OnCreate() {
  const auto text = GetComponent<Text>();
  // Only the font is replaced; the rest of the authored style is kept.
  TextStyle style = text->Style();
  style.font = BuiltInAssetCatalog::Get().GetFont(id);
  text->SetStyle(style);
  SceneObject::Destroy(*this);
}

void BuiltInMaterialAttacher::OnCreate() {
  GetComponent<Graphic>()->SetMaterial(BuiltInAssetCatalog::Get().GetMaterial(id));
  SceneObject::Destroy(*this);
}

}  // namespace Varek::View::Common
