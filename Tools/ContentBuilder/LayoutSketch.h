#pragma once

#include "Engine/Base/Geometry.h"
#include "Tools/ContentBuilder/Json.h"
#include "Tools/ContentBuilder/Pictures.h"

#include <string>
#include <vector>

/// A layout in which all that the content adds to the compiler's language is spelled out.
///
/// A "look" becomes the frame of a sheet that is drawn for the layout. A window becomes a node with its frame, paper
/// and title:
///
///     { "kind": "window", "size": [240, 160], "title": { "text": "Barn" }, "footer": 40, "header": 20 }
///
/// Footer and header are the heights that the paper leaves free below and above. At the paper's foot lies a meadow,
/// which begins beside a column that takes the width "aside" at the left. With `"words": true` it is a window that
/// explains something in few words, and a morning on the farm lies behind them: the lowest 70 points stay free. A title
/// is a ribbon with a text, or with a node for the text that the feature writes. It stands on the window's upper edge;
/// where the feature looks for it elsewhere, it is a node of its own:
///
///     { "kind": "title", "position": [120, 158], "width": 180, "tag": 5, "letters": "dark", "font": 18 }
///
/// The ribbon suits "letters" that are white, "dark" or "bright". "font" is the size that the feature writes in: the
/// title comes out as large as all others. `"lines": 2` leaves room for a second line. The close button stays with the
/// layout, in the menu where its feature looks for it:
///
///     { "kind": "menuItem", "tag": 0, "look": "close", "size": [28, 28], "position": [236, 156] }
///
/// Behind a list of cards, and before it in the layout, stand faint empty places, so that a short list has its room.
/// "position" is the middle of the first one, and "step" how far the next ones are to the right and below:
///
///     { "kind": "places", "count": [3, 2], "position": [84, 197], "size": [150, 100], "step": [154, 101] }
///
/// A page of the windows that explain something has cards with emoji or looks, an arrow where one leads to the next,
/// and the key of its text. Its layout has a canvas of 480 x 320:
///
///     { "kind": "slide", "shows": ["🌽", "→", "🧺"], "text": "guide_barn_1" }
///
/// Where a hand shows how something is done, the worker speaks above views of the farm:
///
///     { "kind": "lesson", "title": "Watering", "views": [[274, 188]] }
class LayoutSketch
{
public:
    /// `scale` is how many points a unit of the layout has, `fontScale` the same for the size of its letters.
    LayoutSketch(const Json& layout, const std::string& sheet, float scale, float fontScale, bool hasNineSlices);

    const Json& getLayout() const { return m_layout; }
    /// What its looks show.
    const std::vector<Picture>& getPictures() const { return m_pictures; }

private:
    Json spellOut(const Json& node);
    Json spellOutWindow(const Json& window);
    void addMeadow(Json& children, const engine::Rect& paper, const Json& window);
    void addTitle(Json& children, const Json& title);
    void addPlaces(Json& children, const Json& places);
    void addLesson(Json& children, const Json& lesson);
    Json spellOutSlide(const Json& slide);
    Json sprite(const std::string& look, float x, float y, float width, float height, const Json& about);
    bool isLargeGlow(const Json& node) const;
    bool isLargeBoard(const Json& node) const;
    void addSpelledOut(Json& children, const Json& node);
    void addSlices(Json& children, const Json& board);
    void addPicture(Json& node, const std::string& look, float width, float height, const Json& about);

    const std::string m_sheet;
    const float m_scale;
    const float m_fontScale;
    const bool m_hasNineSlices; ///< this kind of layout knows them
    std::vector<Picture> m_pictures;
    Json m_layout;
};
