/*
 * Gives MD5 digests as hexadecimal text and converts to and from Base64, with OpenSSL doing the
 * work. Buffers are sized for the most that the coders write and then cut to the true length.
 */
#include "base/digest.h"

#include <openssl/evp.h>

#include <stdexcept>
#include <vector>

namespace {

constexpr std::string_view DIGITS = "0123456789abcdef";

}  // namespace

std::string md5(std::span<const uint8_t> bytes) {
    unsigned char digest[EVP_MAX_MD_SIZE];
    unsigned size = 0;
    if (!EVP_Digest(bytes.data(), bytes.size(), digest, &size, EVP_md5(), nullptr))
        throw std::runtime_error("This machine's cryptography offers no MD5");
    std::string text;
    // The upper half of a byte comes first: 0xAF becomes "af".
    for (unsigned i = 0; i < size; ++i) (text += DIGITS[digest[i] >> 4]) += DIGITS[digest[i] & 15];
    return text;
}

std::string md5(std::string_view text) {
    return md5(std::span(reinterpret_cast<const uint8_t*>(text.data()), text.size()));
}

std::string base64(std::string_view text) {
    // Each three bytes begun take four characters: 4 bytes need 8, and 9 with the NUL.
    std::string coded((text.size() + 2) / 3 * 4 + 1, '\0');  // one more for the final NUL that the encoder writes
    const int size =
        EVP_EncodeBlock(reinterpret_cast<unsigned char*>(coded.data()),
                        reinterpret_cast<const unsigned char*>(text.data()), static_cast<int>(text.size()));
    coded.resize(static_cast<size_t>(size));
    return coded;
}

std::string fromBase64(std::string_view coded) {
    if (coded.empty() || coded.size() % 4) return "";
    std::string text(coded.size() / 4 * 3, '\0');
    const int size =
        EVP_DecodeBlock(reinterpret_cast<unsigned char*>(text.data()),
                        reinterpret_cast<const unsigned char*>(coded.data()), static_cast<int>(coded.size()));
    if (size < 0) return "";
    // The decoder counts "=" as zero bytes, so its size is a multiple of 3. "YQ==" gives 3, less 2
    // for the filling, which leaves the one byte "a".
    const size_t filled = coded.size() - coded.find_last_not_of('=') - 1;
    text.resize(static_cast<size_t>(size) - std::min<size_t>(filled, 2));
    return text;
}
