# The stand-in's sounds and movies, those that come with the program, and the two programs that make them.
pkg_check_modules(MEDIA REQUIRED IMPORTED_TARGET vorbisenc vorbis ogg SDL2_image libavformat libavcodec libavutil libswscale)
foreach(program synthesiser camera)
  add_executable(${program} tools/media/${program}.cpp)
  set_target_properties(${program} PROPERTIES COMPILE_OPTIONS "-Wall;-Werror;-O2" LINK_OPTIONS "-fuse-ld=lld;-Wl,--as-needed")
  target_link_libraries(${program} PRIVATE PkgConfig::MEDIA)
endforeach()

set(recorded ${CMAKE_BINARY_DIR}/media.done)
add_custom_command(OUTPUT ${recorded} DEPFILE ${recorded}.d
                   COMMAND ${tools}/resource_files.py --programs ${CMAKE_BINARY_DIR} --stamp ${recorded}
                   DEPENDS synthesiser camera ${tools}/resource_files.py ${tools}/scores.py ${tools}/movies.py
                           ${tools}/drawing.py ${tools}/rasteriser.py ${tools}/sample_tables.py)
add_custom_target(media ALL DEPENDS ${recorded})
add_dependencies(media tables)
