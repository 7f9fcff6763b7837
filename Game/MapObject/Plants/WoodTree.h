#pragma once

/// A tree that is cut with saws for its wood.
class WoodTree
{
protected:
    static constexpr const char* cutLayout = "CutTree.plist";
    static constexpr const char* cutSequence = "cut";
    static constexpr const char* fallSequence = "fall";
    static constexpr const char* superCutSequence = "cut_super";
    static constexpr const char* superFallSequence = "fall_super";
    /// By state of growth.
    static constexpr const char* timelines[] = {"1", "2", "3", "4", "5"};
};
