#pragma once

#include <string>

/// Countable things that only the scripts know. Without their answer nothing changes.
class UserProperty
{
public:
    static bool isUserProperty(const std::string& key);
    /// The icon is a picture's file, or the name of a sprite frame.
    static void getIcon(const std::string& key, std::string& icon, bool& isFrame);
    static void getName(const std::string& key, std::string& name);
    static int getQty(const std::string& key);
    static void add(const std::string& key, int amount);
    static void deduct(const std::string& key, int amount);
};
