/*
 * Opens ZIP archives as asset bundles and keeps downloaded ones on disk. Open reads the index
 * first, and the loaders look up an asset's file there before they unpack it. The cache gives each
 * address a folder and each version a file in it, and Load passes the stored bytes to Open after
 * checking them.
 */
#include "engine/assets/AssetBundle.h"

#include <filesystem>

#include "engine/core/Log.h"
#include "engine/data/Bytes.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Files.h"

namespace Engine {

// 64 MiB, the limit given for each file read from an archive.
static constexpr size_t LargestAsset = 64 << 20;

Ptr<AssetBundle> AssetBundle::Open(std::string bytes, const std::string& name) {
  // The constructor is private, so std::make_shared can't call it.
  const std::shared_ptr<AssetBundle> bundle(new AssetBundle(std::move(bytes), name));
  std::string error;
  const auto text = bundle->Read("index.json");
  // A missing or malformed index leaves no JSON object, which the check below turns into a
  // failure.
  if (text) bundle->index = Json::Parse(*text, &error).value_or(Json());
  if (bundle->index.IsObject()) return bundle;
  Log::Error("{} is no asset bundle: {}", name, error.empty() ? "its index can't be read" : error);
  return nullptr;
}

std::optional<std::string> AssetBundle::Read(const std::string& file) const {
  // An asset that lacks the requested kind arrives here as an empty file name.
  if (file.empty()) return std::nullopt;
  return archive.Read(file, LargestAsset);
}

std::optional<std::string> AssetBundle::LoadText(const std::string& asset) const {
  return Read(index[asset]["text"].Text());
}

std::optional<std::string> AssetBundle::PrefabPath(const std::string& asset) const {
  const Json& path = index[asset]["prefab"];
  return path.IsText() ? std::optional(path.Text()) : std::nullopt;
}

TexturePtr AssetBundle::LoadTexture(const std::string& asset) {
  const std::string& file = index[asset]["texture"].Text();
  // Weak, so the map shares a texture while someone holds it but doesn't keep it alive.
  auto& known = textures[file];
  if (auto texture = known.lock()) return texture;
  const auto picture = Read(file);
  if (!picture || picture->empty()) return nullptr;
  const TextureOptions options{.isSmooth = index[asset]["pixels"].Text() != "hard"};
  const auto texture = Texture::FromBytes({picture->begin(), picture->end()}, name + "/" + asset, options);
  known = texture;
  return texture;
}

// Neither text is a safe name for a file.
static std::string FolderOf(const std::string& url) {
  return DataFolders::Path(DataFolder::Bundles) + "/" + ToHexadecimal(Sha1(url));
}
static std::string PathOf(const std::string& url, const std::string& hash) {
  return FolderOf(url) + "/" + ToHexadecimal(Sha1(hash));
}

bool AssetBundleCache::Matches(std::string_view bytes, const std::string& hash) {
  constexpr size_t digitsOfMd5 = 32;
  // A version of another length can't be checked, so it matches.
  return hash.size() != digitsOfMd5 || ToHexadecimal(Md5(bytes)) == hash;
}

bool AssetBundleCache::Has(const std::string& url, const std::string& hash) {
  return std::filesystem::exists(PathOf(url, hash));
}

Ptr<AssetBundle> AssetBundleCache::Load(const std::string& url, const std::string& hash) {
  if (!Has(url, hash)) return nullptr;
  auto bytes = ReadFile(PathOf(url, hash));
  return bytes && Matches(*bytes, hash) ? AssetBundle::Open(std::move(*bytes), url) : nullptr;
}

void AssetBundleCache::Store(const std::string& url, const std::string& hash, std::string_view bytes) {
  std::error_code none;
  // All versions of an address share its folder, so clearing it before writing leaves only the new
  // one.
  if (std::filesystem::exists(FolderOf(url), none)) ClearFolder(FolderOf(url));
  WriteFile(PathOf(url, hash), bytes);
}

}  // namespace Engine
