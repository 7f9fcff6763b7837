#pragma once

/// What the parts of the layout editor have to know together.
namespace MapEditor
{
// Children of the main map area
constexpr int popupTag = 23442;
constexpr int batchTickTag = 20150723;
constexpr int popupOrder = 1000000010;

// What the editor asks the player
constexpr int removeAllAlert = 3;
constexpr int autosaveAlert = 4;
constexpr int sellAlert = 427;
constexpr int storeMovedAlert = 429;
constexpr int storePlacedAlert = 430;

// The panel's main buttons
constexpr int saveButton = 12111;
constexpr int cancelButton = 12112;

/// The saved layouts are 1 to 3, and follow each other in a ring.
constexpr int layouts = 3;
constexpr int nextLayout(int layout)
{
    return layout % layouts + 1;
}
}
