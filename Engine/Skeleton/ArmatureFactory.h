#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Skeleton/ArmatureData.h"

#include <functional>
#include <map>
#include <string>

namespace engine
{

class ArmatureNode;
class Node;

/// Keeps the skeletons and atlases of armatures by name and builds armatures from them.
class ArmatureFactory
{
public:
    static ArmatureFactory* instance();

    /// Loads "skeleton.xml" and "texture.xml" (mode 0) or "skeleton.zkb" and "texture.zkb" (mode 1) of the folder under
    /// the name, and builds the armature of that name. Null when it can't be built, and for any other mode.
    ArmatureNode* create(const std::string& folder, const std::string& name, int mode);

    /// What is registered under the name already, else what the file holds; null when it is unreadable.
    /// The files look like this, with times in frames, places in the armature's space and y down:
    ///
    ///     <skeleton name="bird" frameRate="24">
    ///       <armature name="bird">
    ///         <bone name="wing" parent="body" x="10" y="-40" skewX="0" skewY="0" scaleX="1" scaleY="1"/>
    ///         <slot name="wing" bone="wing" zOrder="1">
    ///           <display name="feather" pivotX="5" pivotY="8" x="0" y="0"/> <display name="claw" type="armature"/>
    ///         </slot>
    ///         <animation name="fly" rounds="0" fadeIn="0.2" duration="24">
    ///           <event time="12" name="flap"/>
    ///           <timeline bone="wing"> <frame duration="12" easing="-1" turns="0" display="0" skewX="30" skewY="30"/>
    ///                                  <frame duration="12" tween="false" visible="false" alpha="0.5"/> </timeline>
    ///
    ///     <atlas name="bird" picture="bird.png"> <region name="feather" x="0" y="0" width="32" height="16"/> </atlas>
    ArmatureSkeleton* loadSkeletonFile(const std::string& path, const std::string& name);
    ArmatureAtlas* loadTextureAtlasFile(const std::string& path, const std::string& name);
    ArmatureSkeleton* loadSkeletonFileBin(const std::string& path, const std::string& name);
    ArmatureAtlas* loadTextureAtlasFileBin(const std::string& path, const std::string& name);

    /// Who reads binary files. Both answer an autoreleased object or null. Places stand in the armature's space, as in
    /// the files, and the atlas names its picture by its path.
    using SkeletonReader = std::function<ArmatureSkeleton*(const std::string& path)>;
    using AtlasReader = std::function<ArmatureAtlas*(const std::string& path)>;
    void setBinaryReaders(SkeletonReader skeletons, AtlasReader atlases);

    /// Forgets the atlases that no armature uses.
    void purgeTextureAltas();
    /// Kept for its callers: it prints nothing.
    void dumpTextureAltas() const;

    /// A sprite of the atlas's region around the pivot, in points from its top left. NaN: the pivot that the skeleton
    /// of the same name gives. Null for an unknown region or atlas.
    Node* createDisplay(const std::string& region, const std::string& atlas, float pivotX, float pivotY);
    static Node* createDisplay(const std::string& region, const ArmatureAtlas& atlas, const Point& pivot);

private:
    ArmatureSkeleton* keepSkeleton(const std::string& name, const std::string& path, const SkeletonReader& read);
    ArmatureAtlas* keepAtlas(const std::string& name, const std::string& path, const AtlasReader& read);

    std::map<std::string, Ref<ArmatureSkeleton>> m_skeletons;
    std::map<std::string, Ref<ArmatureAtlas>> m_atlases;
    SkeletonReader m_readSkeleton;
    AtlasReader m_readAtlas;
};

}
