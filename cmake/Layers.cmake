# Every folder of sources is an object library: a static one would drop the screens that nothing calls,
# since they only register themselves by name.
set(PALACE_LAYERS "" CACHE INTERNAL "")
set(PALACE_FIRST_FEATURE "" CACHE INTERNAL "")

function(add_layer name folder)
  file(GLOB_RECURSE sources CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/${folder}/*.cpp)
  if(NOT sources)
    return()
  endif()
  add_library(palace_${name} OBJECT ${sources})
  target_link_libraries(palace_${name} PUBLIC palace_libraries)
  # The first layer reads the headers that every source uses, the first feature those of every screen.
  string(REGEX REPLACE "module_.*" "module" kind ${name})
  if(kind STREQUAL "module" AND NOT PALACE_FIRST_FEATURE)
    set(PALACE_FIRST_FEATURE palace_${name} CACHE INTERNAL "")
    target_precompile_headers(palace_${name} PRIVATE <cmake/precompiled.h> <util/Screen.h>)
  elseif(kind STREQUAL "module")
    target_precompile_headers(palace_${name} REUSE_FROM ${PALACE_FIRST_FEATURE})
  elseif(PALACE_LAYERS)
    target_precompile_headers(palace_${name} REUSE_FROM palace_engine)
  else()
    target_precompile_headers(palace_${name} PRIVATE <cmake/precompiled.h>)
  endif()
  set(PALACE_LAYERS ${PALACE_LAYERS} palace_${name} CACHE INTERNAL "")
endfunction()

# Screens: one library a feature.
function(add_features folder)
  file(GLOB features CONFIGURE_DEPENDS LIST_DIRECTORIES true RELATIVE ${CMAKE_SOURCE_DIR}/${folder}
    ${CMAKE_SOURCE_DIR}/${folder}/*)
  foreach(feature ${features})
    if(IS_DIRECTORY ${CMAKE_SOURCE_DIR}/${folder}/${feature})
      add_layer(module_${feature} ${folder}/${feature})
    endif()
  endforeach()
endfunction()
