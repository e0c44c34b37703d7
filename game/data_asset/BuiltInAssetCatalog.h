#pragma once
#include "engine/render/Material.h"
#include "game/Varek.h"

namespace Varek::DataAsset {

// The materials and fonts that come with the program. What is downloaded names them by their numbers, the places in
// assets/BuiltInAssetCatalog.json.
class BuiltInAssetCatalog {
 public:
  static const BuiltInAssetCatalog& Get();

  MaterialPtr GetMaterial(int id) const;  // none for an unknown number
  std::string GetFont(int id) const;      // its name in text styles; empty for an unknown number

 private:
  BuiltInAssetCatalog();

  std::vector<MaterialPtr> materials;
  std::vector<std::string> fonts;
};

}  // namespace Varek::DataAsset
