#pragma once

#include <string>

/// Turns the readable source of a layout (JSON) into MessagePack. False when no layout may look so.
///
/// - Every node has "kind" ("node" when left out), "tag", "position", "size", "anchor", "scale" (a number or [x, y]),
///   "rotation" (clockwise), "visible", "children", and "class" for a node that a registered loader makes. What is left
///   out stays as in a new node; positions start at (0, 0).
/// - "member" hands the node to the owner, "selector" asks it for the handler of a button; with "root." before the name
///   both go to the layout's root.
/// - "colorLayer", "sprite", "nineSlice", "label", "menuItem", "button" have "opacity" and "color". A colour layer with
///   "endColor", "endOpacity" or "vector" is a gradient.
/// - "sprite", "nineSlice", "menuItem", "button" have "picture", a frame or a file, and "sheet", which is loaded when
///   the frame isn't there yet. Beside that: "flip" ([x, y]) on a sprite, "insets" (the stretched part) on a
///   nine-slice, "selectedPicture", "disabledPicture" and "enabled" on a menu item.
/// - "label" and "button" have "text", "font", "fontSize", "box", "align" (left, center, right), "valign" (top, center,
///   bottom); "scrollView" has "direction"; "layout" shows another "file".
/// - "keys" say what a sequence changes: "position", "scale", "rotation", "opacity", "color", "visible" and "picture",
///   each a list of [seconds, value]. A sequence lasts until its latest key or for its "duration".
/// - "canvas", beside "root", is the size that the file was drawn for; panels that adjust themselves fit it to the
///   screen.
bool compileLayout(const std::string& source, std::string& compiled, std::string& problem);

/// Turns the source of an older panel layout into the property list that its reader takes. It knows no "member",
/// "selector", "keys", "sequences", nine-slices, buttons, scroll views and inner layouts, but a kind "particles", and
/// menu items need a "size".
bool compilePanel(const std::string& source, std::string& compiled, std::string& problem);
