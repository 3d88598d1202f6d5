#pragma once
#include <string>

// Passwords are kept as a hash with a salt of their own, never as they were typed.
std::string randomDigits(int count);  // hexadecimal
std::string hashed(const std::string& password, const std::string& salt);
