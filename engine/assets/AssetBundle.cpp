#include "engine/assets/AssetBundle.h"

#include <filesystem>

#include "engine/core/Background.h"
#include "engine/core/Log.h"
#include "engine/data/Bytes.h"
#include "engine/data/Zip.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Files.h"

namespace Engine {

static constexpr size_t LargestAsset = 64 << 20;

Ptr<AssetBundle> AssetBundle::Open(std::string bytes, const std::string& name) {
  std::string error;
  const auto text = ReadZipEntry(bytes, "index.json", "", LargestAsset);
  auto index = text ? Json::Parse(*text, &error) : std::nullopt;
  if (index && index->IsObject())
    return std::shared_ptr<AssetBundle>(new AssetBundle(std::move(bytes), name, std::move(*index)));
  Log::Error("{} is no asset bundle: {}", name, error.empty() ? "its index can't be read" : error);
  return nullptr;
}

std::optional<std::string> AssetBundle::Read(const std::string& file) const {
  if (file.empty()) return std::nullopt;
  return ReadZipEntry(bytes, file, "", LargestAsset);
}

std::optional<std::string> AssetBundle::LoadText(const std::string& asset) const {
  return Read(index[asset]["text"].Text());
}

TexturePtr AssetBundle::LoadTexture(const std::string& asset) {
  auto& known = textures[asset];
  if (auto texture = known.lock()) return texture;
  const auto picture = Read(index[asset]["texture"].Text());
  if (!picture || picture->empty()) return nullptr;
  const auto texture = Texture::FromBytes({picture->begin(), picture->end()}, name + "/" + asset);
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

bool AssetBundleCache::Has(const std::string& url, const std::string& hash) {
  return std::filesystem::exists(PathOf(url, hash));
}

Ptr<AssetBundle> AssetBundleCache::Load(const std::string& url, const std::string& hash) {
  if (!Has(url, hash)) return nullptr;
  auto bytes = ReadFile(PathOf(url, hash));
  return bytes ? AssetBundle::Open(std::move(*bytes), url) : nullptr;
}

void AssetBundleCache::Store(const std::string& url, const std::string& hash, std::string bytes) {
  Background::Run([folder = FolderOf(url), path = PathOf(url, hash), bytes = std::move(bytes)] {
    std::error_code none;
    if (std::filesystem::exists(folder, none)) ClearFolder(folder);
    WriteFile(path, bytes);
  });
}

}  // namespace Engine
