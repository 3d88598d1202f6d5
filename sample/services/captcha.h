#pragma once
#include <cstdint>
#include <string>
#include <vector>

// Pictures of letters that only a person reads. GET /control?captcha=A1B2 makes all the next ones show that text, since
// a driver reads none.
namespace Captcha {

void order(const std::string& text);
std::string create(std::string cookie);
std::vector<uint8_t> picture(const std::string& cookie);             // PNG; empty for an unknown cookie
bool solved(const std::string& cookie, const std::string& letters);  // five tries, in any letter case
bool isOpen(const std::string& cookie);                              // it has tries left
void finish(const std::string& cookie);

}  // namespace Captcha
