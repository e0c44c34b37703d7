/*
 * Holds the files and bundles of one download, totals their size and tells whether to ask the
 * player about it. A caller builds the model from its lists, checks IsNecessaryOpenPopup and then
 * takes the message for its situation. The lists have no setters, so another download needs
 * another model.
 */
#pragma once
#include "common/model/resource_file/ResourceFileMstModel.h"
#include "game/model/mst/AssetBundleMstModel.h"

namespace Varek::Model::ClientResourceManagement {

// An amount of bytes in the units that players are told.
struct ByteSize {
  int64_t bytes{};

  float KB() const { return In(1e3); }
  float MB() const { return In(1e6); }
  float GB() const { return In(1e9); }
  float KiB() const { return In(1 << 10); }
  float MiB() const { return In(1 << 20); }
  float GiB() const { return In(1 << 30); }
  // Divides as double and narrows to float only at the end, so a large count isn't rounded before
  // the division. 1,500,000 bytes are 1.5 MB, but about 1.43 MiB.
  float In(double unit) const { return static_cast<float>(static_cast<double>(bytes) / unit); }
};

// What is still to be downloaded, and whether the player is asked first.
class AttentionResourceDownloadModel {
 public:
  using BundleList = std::vector<Mst::AssetBundleMstModel>;

  explicit AttentionResourceDownloadModel(ResourceFileMstModelList files,
                                          const std::vector<std::string>& assetBundleNameList = {});

  bool Enable() const { return isEnabled; }
  bool IsNecessaryOpenPopup() const;

  const ResourceFileMstModelList& DownloadTargetResourceFileMstModelList() const { return resourceFileMstModelList; }
  const BundleList& DownloadTargetAssetBundleMstModelList() const { return assetBundleMstModelList; }
  ByteSize DownloadResourceFileSize() const;
  ByteSize DownloadAssetBundleSize() const;
  // Adds whole bytes, so no rounding enters before a unit is chosen.
  ByteSize DownloadSize() const { return {DownloadResourceFileSize().bytes + DownloadAssetBundleSize().bytes}; }

  std::string PopupMessage() const;
  std::string PopupMessageWhenReleaseGuild() const;
  std::string PopupMessageWhenTutorial() const;

 private:
  std::string WithSize(const std::string& format) const;

  ResourceFileMstModelList resourceFileMstModelList;
  BundleList assetBundleMstModelList;
  // Read from the settings once, at construction, whereas the size limit is read at each check.
  bool isEnabled;
};

}  // namespace Varek::Model::ClientResourceManagement
