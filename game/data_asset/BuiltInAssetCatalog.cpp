/*
 * Reads the catalogue once, on the first Get, and then answers by number from two lists kept in
 * the resource's order.
 */
#include "game/data_asset/BuiltInAssetCatalog.h"

#include "engine/data/Json.h"
#include "engine/device/Resources.h"
#include "engine/render/text/Font.h"

namespace Varek::DataAsset {

template <class T>
static T At(const std::vector<T>& list, int id) {
  // Negative numbers and those past the end give an empty T.
  return id >= 0 && id < static_cast<int>(list.size()) ? list[id] : T();
}

BuiltInAssetCatalog::BuiltInAssetCatalog() {
  const auto json = Json::Parse(LoadTextResource("BuiltInAssetCatalog").value_or("")).value_or(Json());
  for (const Json& shader : json["materials"].Items()) materials.push_back(Material::Of(shader.Text()));
  for (const Json& file : json["fonts"].Items()) {
    // Registered under its own file name, which is therefore what GetFont hands out.
    Font::Add(file.Text(), file.Text());
    fonts.push_back(file.Text());
  }
}

const BuiltInAssetCatalog& BuiltInAssetCatalog::Get() {
  // Never deleted, so references to it hold until the program ends.
  static const auto& catalog = *new BuiltInAssetCatalog;
  return catalog;
}

MaterialPtr BuiltInAssetCatalog::GetMaterial(int id) const { return At(materials, id); }
std::string BuiltInAssetCatalog::GetFont(int id) const { return At(fonts, id); }

}  // namespace Varek::DataAsset
