// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "engine/core/Routine.h"
#include "framework/common/KorvoSingleton.h"
#include "framework/game_lib/LoginRecords.h"
#include "framework/http/brisc/BriscResContainer.h"
#include "game/unseen/PlimbBilling.h"
#include "partner/Product.h"

namespace Quarn {

// The login of the global edition's publisher: the game server's own, with a number that belongs to the device. The
// game itself logs in through the partner library and calls nothing of this. This edition has no library of
// the publisher, so that what would come from its platform is a fixed answer.
class PlimbManager : public KorvoSingleton<PlimbManager> {
 public:
  static constexpr int KOREA_CODE = 410, THAILAND_CODE = 764;
  enum class MARKET_TYPE { gps = 1, aas = 2, one = 3, editor = 100 };
  struct ZentorPlimbUserInfo {
    int memType{};
  };
  struct ZentorPlimbBillingTransaction {};
  using OnFailure = std::function<void(int code, const std::string& message)>;

  // Forgets the login, the first time only.
  void Initialize();
  // Whether the player is in; what speaks against it is shown. Without an answer it gives up after half a minute.
  RoutineOf<bool> PlimbLogin();
  // Forgets the player on this device and goes to the title, with a popup or without.
  void Logout(bool usePopup);

  // The same for a device and application as long as no number is set for testing.
  static int64_t PlayerNumber();

  void OnLogin(const LoginRes& answer);
  void OnLoginRefused(const BriscResError& error, const LoginRes& answer);

  static std::string TwoLetterISORegionName() { return "KR"; }
  static int CurrentCountryCode() { return KOREA_CODE; }
  static MARKET_TYPE GetMarketType() { return MARKET_TYPE::editor; }
  int UserMemType() const;
  // Of a reading of the region's server clock.
  static DateTime GetServerTimeToLocalTime(DateTime serverTime);

  static void OnShowAccountMenu();
  static void ShowToday();
  static void UnregisterService();

  // The store has no products, and takes no receipt.
  static void GetBillingProductInfo(const std::function<void(const HolvetGameLib::ProductList&)>& onSuccess) {
    onSuccess({});
  }
  static void ConsumeStamp(const ZentorPlimbBillingTransaction& transaction,
                           const std::function<void(const StampConsumeRes&)>& onSuccess, const OnFailure& onFailure) {
    onFailure(0, "");
  }
  void BillingRestore() { BillingRestoreInProgress = false; }

  int64_t ZEBVSN = -1;  // the player's number
  std::string ZEBV_TOKEN, ADID;
  std::optional<ZentorPlimbUserInfo> USER_INFO;
  bool IsAlreadyLoggedIn = false, IsAuthLogin = false, BillingRestoreInProgress = false;
  static inline bool IsBannerShowing = false;

 private:
  bool isInitialized = false;
  std::optional<bool> isLoginSuccess;  // none: not answered yet
};

}  // namespace Quarn
