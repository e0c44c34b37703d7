/*
 * Checks when a download is large enough for the warning popup, with the limit taken from the
 * stored config value and the sizes from a list of resource files.
 */
#include "game/config/ConfigModels.h"
#include "game/model/client_resource_management/AttentionResourceDownloadModel.h"
#include "game/model/user/UserModel.h"
#include "tests/game/model/TablesFixture.h"

namespace Varek::Model::ClientResourceManagement {

struct DownloadWarningTest : TablesFixture {};

TEST_F(DownloadWarningTest, ComesFromTheLimitOnHoweverLargeTheSum) {
  StoredValueBase::SetValue(Data::ClientResourceManagementConfigValue::ClientResourceManagementConfigValue{
      .attentionResourceDownload = {.enable = true, .lowerLimitSize = 150}});
  Store<Data::User::UserDataRecord>({{.userId = 1, .gameStatus = 10}});
  // The limit of 150 is in millions of bytes and is itself included: 149,999,999 + 1 asks. The
  // last sum, 4,000,000,000, doesn't fit in a 32-bit int, so it has to be added up in a wider
  // type.
  const std::pair<std::vector<int>, bool> cases[] = {
      {{}, false}, {{149'999'999}, false}, {{149'999'999, 1}, true}, {{2'000'000'000, 2'000'000'000}, true}};
  for (const auto& [sizes, isAsked] : cases) {
    using File = LuskoCommon::Data::Mst::ResourceFileMstRecord;
    ResourceFileMstModelList files;
    for (const int size : sizes) files.push_back(MakePtr<const File>(File{.androidFileSize = size}));
    EXPECT_EQ(AttentionResourceDownloadModel(files).IsNecessaryOpenPopup(), isAsked) << sizes.size();
  }
}

}  // namespace Varek::Model::ClientResourceManagement
