# In releases the engine and the framework are fast code, and of the game what runs in every frame, for every object of a
# farm or for every value of a large document. All else is small code: as fast where it counts, and the library is a
# quarter smaller.
set(fast "")
foreach(name
    Common/CStoreController Common/GlobalData Common/Util/QMUtilsResources
    Farm/Map/AreaBaseManager* Farm/Map/CGameMapHelper Farm/Map/GameMap* Farm/Map/GetInitData_Map Farm/Map/LayerPanZoom
    Farm/Map/MapAreaBase*
    Goods/GiftBox/CGiftService
    Objects/AreaBase* Objects/AreaData Objects/CollectingDecorations/CollectableDecorationController
    Objects/Decoration/Ornament*
    Session/WebService/Configuration/GetStoreDataItems
    UI/Fx/Particles/* UI/Fx/Weather/*)
    file(GLOB found CONFIGURE_DEPENDS Game/${name}.cpp)
    if(NOT found)
        message(FATAL_ERROR "Game/${name}.cpp has gone: Tools/FastSources.cmake must name what took its place")
    endif()
    list(APPEND fast ${found})
endforeach()

if(CMAKE_BUILD_TYPE STREQUAL Release)
    foreach(layer engine library framework additions)
        target_compile_options(${layer} PRIVATE -O3)
    endforeach()
    # The game's precompiled header is made for small code.
    set_source_files_properties(${fast} PROPERTIES
        COMPILE_OPTIONS "-O3;-include;${game_precompiled}" SKIP_PRECOMPILE_HEADERS ON)
endif()
