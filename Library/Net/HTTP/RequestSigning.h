#pragma once

#include <string>
#include <vector>

namespace Zentik
{
/// Posts to some servers are signed while signing is on. Any thread.
void enable_sign(bool enabled);
/// From now on posts to URLs that contain this text are signed.
void add_sign_url(const std::string& fragment);
bool need_sign(const std::string& url);

/// The signature of a body, 32 hexadecimal digits.
std::string qms_sign(const std::vector<char>& body);
/// What is added to a body before it is signed. The servers know it too.
std::string salt();
}
