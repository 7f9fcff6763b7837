#pragma once

/// A panel with a title and a scrolling list of hints.
class CScrollTipsLayer
{
protected:
    static constexpr const char* layoutFile = "panelUI_share.ccbi";
};
