#pragma once

#include "Engine/Base/Object.h"
#include "Game/Objects/AreaBase.h"

#include <optional>
#include <string>

/// What the heavy panels of the farm scene were asked to show last. They open in the next frame.
struct PendingPanels
{
    /// A text that was handed over as a pointer, and may be null.
    using Text = std::optional<std::string>;

    static const char* pointer(const Text& text) { return text ? text->c_str() : nullptr; }
    static Text copy(const char* text) { return text ? Text(text) : Text(); }

    struct
    {
        int itemId = 0;
        int classIndex = 0;
        int tabIndex = 0;
        bool arrow = false;
        bool wholeKind = false;
        bool fullHeight = false;
        bool tokenStoreGuide = false;
        Text kindFilter;
    } shop;

    struct
    {
        int tradeId = 0;
        int classIndex = 0;
        int tabIndex = 0;
        bool arrow = false;
        bool wholeKind = false;
        bool showsGuideAgain = false;
        bool skipsGuide = false;
    } tokenStore;

    struct
    {
        int itemId = 0;
        Text producer;
        int count = 0;
    } barn;

    struct
    {
        int tab = 0;
        engine::Weak<AreaBase> target;
    } giftBox;

    struct
    {
        int cookbook = 0;
        int page = 0;
        bool showsCooking = false;
        bool isReopened = false;
    } kitchen;
};
