/*
 * Decides whether the player is asked before a download, and puts its size into the question. The
 * constructor settles the files, the bundles and the enabled flag, and the sizes are summed from
 * those lists at each call. The messages differ only in their format: each goes through WithSize,
 * which supplies the same arguments.
 */
#include "game/model/client_resource_management/AttentionResourceDownloadModel.h"

#include <algorithm>

#include "engine/data/Format.h"
#include "game/config/ConfigModels.h"
#include "game/config/ConfigRepository.h"
#include "game/global/ToStringExtand.h"
#include "game/model/user/UserModel.h"

namespace Varek::Model::ClientResourceManagement {
namespace {

const auto& Settings() { return ConfigRepository::Get<Config::ClientResourceManagementConfigModel>(); }

// Takes rows of either kind, as both have androidFileSize. No rows give 0 bytes.
ByteSize SizeOf(const auto& rows) {
  ByteSize size;
  for (const auto& row : rows) size.bytes += row->androidFileSize;
  return size;
}

}  // namespace

AttentionResourceDownloadModel::AttentionResourceDownloadModel(ResourceFileMstModelList files,
                                                               const std::vector<std::string>& assetBundleNameList)
    : resourceFileMstModelList(std::move(files)), isEnabled(Settings().attentionResourceDownload.enable) {
  // Without names the bundle list stays empty, and the masters aren't searched.
  if (assetBundleNameList.empty()) return;
  // A name that no bundle has is passed over without notice, and adds nothing to the size.
  assetBundleMstModelList = Mst::AssetBundleMstModelRepository::GetWhere(
      [&](const auto& bundle) { return std::ranges::count(assetBundleNameList, bundle.assetBundleName) > 0; });
}

bool AttentionResourceDownloadModel::IsNecessaryOpenPopup() const {
  constexpr int64_t megabyte = 1'000'000;
  if (!isEnabled || (resourceFileMstModelList.empty() && assetBundleMstModelList.empty())) return false;
  // In the first run the player's row is gone for a while.
  const auto player = User::UserModelRepository::GetOwn();
  // The limit counts in units of 1,000,000 bytes and is inclusive: with a limit of 50, exactly
  // 50,000,000 bytes ask the player and one byte less doesn't. The player is tested first, since
  // the row may be missing; then nothing is asked.
  return player && !player->IsTutorial() &&
         DownloadSize().bytes >= Settings().attentionResourceDownload.lowerLimitSize * megabyte;
}

ByteSize AttentionResourceDownloadModel::DownloadResourceFileSize() const { return SizeOf(resourceFileMstModelList); }
ByteSize AttentionResourceDownloadModel::DownloadAssetBundleSize() const { return SizeOf(assetBundleMstModelList); }

std::string AttentionResourceDownloadModel::PopupMessage() const { return WithSize(Settings().PopupMessage()); }

std::string AttentionResourceDownloadModel::PopupMessageWhenReleaseGuild() const {
  return WithSize(Settings().PopupMessageWhenReleaseGuild());
}

std::string AttentionResourceDownloadModel::PopupMessageWhenTutorial() const {
  return WithSize(LocalizationManager::Localize(51653, "サイズ：<color=#A54410>{2:0.#}</color> MB"));
}

std::string AttentionResourceDownloadModel::WithSize(const std::string& format) const {
  const ByteSize size = DownloadSize();
  // Formats choose their unit by position: {0} is bytes, {1} KB, {2} MB and {3} GB. Changing this
  // order would put wrong numbers into the texts. For 12,500,000 bytes, {2} is 12.5.
  return Format(ToStringExtand::PlayersCulture(), format, size.bytes, size.KB(), size.MB(), size.GB());
}

}  // namespace Varek::Model::ClientResourceManagement
