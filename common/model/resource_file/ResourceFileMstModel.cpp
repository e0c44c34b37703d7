/*
 * Reads resource file rows from two tables and writes one of them. The master table says which
 * files there should be, and its queries all run through GetWhere with a condition of their own.
 * The local table says which files the device has; it is filled from master rows once those files
 * are there.
 */
#include "common/model/resource_file/ResourceFileMstModel.h"

#include <algorithm>

#include "common/data/Rdb.h"

namespace LuskoCommon {

using Data::Mst::LocalResourceFileMstRecord;
using Data::Mst::ResourceFileMstRecord;

// Walks through the whole table at each call, so ask once for many names rather than once for
// each.
static ResourceFileMstModelList GetWhere(const std::function<bool(const ResourceFileMstRecord&)>& condition) {
  ResourceFileMstModelList models;
  const auto rows = Rdb::Instance().GetDataSync<ResourceFileMstRecord>();
  for (size_t i = 0; i < rows.size(); i++)
    if (condition(rows[i])) models.push_back(rows.Share(i));
  return models;
}

ResourceFileMstModelList ResourceFileMstModelRepository::GetAll() {
  return GetWhere([](const auto&) { return true; });
}
// Unknown names are passed over silently, so the result can be shorter than the list of names.
ResourceFileMstModelList ResourceFileMstModelRepository::GetByResourceNames(const std::vector<std::string>& names) {
  return GetWhere(
      [&](const auto& row) { return std::find(names.begin(), names.end(), row.resourceName) != names.end(); });
}
ResourceFileMstModelList ResourceFileMstModelRepository::GetListWithOutEveryTimeResource() {
  return GetWhere([](const auto& row) { return !row.isEveryTimeDownload; });
}

std::vector<LocalResourceFileMstModel> LocalResourceFileMstModelRepository::GetAll() {
  std::vector<LocalResourceFileMstModel> models;
  const auto rows = Rdb::Instance().GetDataSync<LocalResourceFileMstRecord>();
  for (size_t i = 0; i < rows.size(); i++) models.push_back(rows.Share(i));
  return models;
}

LocalResourceFileMstModel LocalResourceFileMstModelRepository::GetByResourceNames(
    const std::vector<std::string>& names) {
  // The table's order decides, not that of the names: for names B and A, a table with A before B
  // gives A.
  for (const auto& file : GetAll())
    if (std::ranges::count(names, file->resourceName)) return file;
  return {};
}

void LocalResourceFileMstModelRepository::UpdateByResourceFileMstModelList(const ResourceFileMstModelList& list) {
  std::vector<LocalResourceFileMstRecord> records(list.size());
  std::transform(list.begin(), list.end(), records.begin(), [](const ResourceFileMstModel& file) {
    LocalResourceFileMstRecord record;
    // Size and hash are copied for both platforms, so the record doesn't depend on the one it is
    // made on.
    record.resourceFileMstId = file->resourceFileMstId;
    record.resourceName = file->resourceName;
    record.androidFileSize = file->androidFileSize;
    record.iosFileSize = file->iosFileSize;
    record.androidHash = file->androidHash;
    record.iosHash = file->iosHash;
    return record;
  });
  Rdb::Instance().RegistrationDataAtLocalDB(records);
}

}  // namespace LuskoCommon
