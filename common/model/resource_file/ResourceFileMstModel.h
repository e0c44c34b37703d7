/*
 * Offers queries over the master table's resource files and over the device's own record of them.
 * Models point to const rows, so callers can read a row but not change it through them.
 */
#pragma once
#include "common/data/Rows.h"
#include "common/data/mst/ResourceFileMstRecord.h"

namespace LuskoCommon {

using ResourceFileMstModel = Ptr<const Data::Mst::ResourceFileMstRecord>;
using ResourceFileMstModelList = std::vector<ResourceFileMstModel>;

// All in the table's order.
struct ResourceFileMstModelRepository {
  static ResourceFileMstModelList GetAll();
  static ResourceFileMstModelList GetByResourceNames(const std::vector<std::string>& names);
  // Leaves out the rows marked isEveryTimeDownload.
  static ResourceFileMstModelList GetListWithOutEveryTimeResource();
};

using LocalResourceFileMstModel = Ptr<const Data::Mst::LocalResourceFileMstRecord>;

struct LocalResourceFileMstModelRepository {
  static std::vector<LocalResourceFileMstModel> GetAll();
  // Check the result before using it.
  static LocalResourceFileMstModel GetByResourceNames(const std::vector<std::string>& names);  // the first, or none
  // The device has these files now.
  static void UpdateByResourceFileMstModelList(const ResourceFileMstModelList& list);
};

}  // namespace LuskoCommon
