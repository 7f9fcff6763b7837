#pragma once

/// A configuration, and what its version and addresses are called in requests and replies. Some have no addresses.
struct VersionKeys
{
    const char* configuration;
    const char* version;
    const char* full = nullptr;
    const char* delta = nullptr;
    bool isWorthReload = false; ///< when the server has a newer one
};

inline constexpr VersionKeys versionKeys[] = {
    {"store", "store_version", "store_url_full", "store_url_diff"},
    {"store_ori", "storeorig_version", "storeorig_url_full", "storeorig_url_diff", true},
    {"store_lang", "storelang_version", "storelang_url_full", "storelang_url_diff", true},
    {"story", "story_version", "story_url_full", "story_url_diff"},
    {"story_ori", "storyorig_version", "storyorig_url_full", "storyorig_url_diff", true},
    {"story_lang", "storylang_version", "storylang_url_full", "storylang_url_diff", true},
    {"config_in_one", "config_in_one_version"},
    {"resource_version", "resource_version"}};
