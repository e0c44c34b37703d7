#pragma once
#include "framework/crypto/BasicCrypto.h"

namespace Korvo {

// What the HTTP layer enciphers by itself has the form of the framework's other ciphers.
using Crypto = BasicCrypto;

}  // namespace Korvo
