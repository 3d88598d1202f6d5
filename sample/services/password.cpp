/*
 * Makes random hexadecimal strings for salts and tokens, and derives the password hashes that
 * login compares.
 */
#include "password.h"

#include <openssl/evp.h>

#include "base/clock.h"
#include "base/digest.h"

std::string randomDigits(int count) {
    std::string digits;
    while (count--) digits += "0123456789abcdef"[static_cast<int>(randomNumber() * 16)];
    return digits;
}

std::string hashed(const std::string& password, const std::string& salt) {
    unsigned char key[32];
    // Changing the rounds, digest or key length would make every hash already stored fail to
    // match.
    PKCS5_PBKDF2_HMAC(password.data(), static_cast<int>(password.size()),
                      reinterpret_cast<const unsigned char*>(salt.data()), static_cast<int>(salt.size()), 10'000,
                      EVP_sha256(), sizeof key, key);
    return base64({reinterpret_cast<const char*>(key), sizeof key});
}
